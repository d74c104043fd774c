// Login server and game server in one, inside the client's process but behind a real socket and the real codec.
//
// A request that it does not know is answered by an empty record of the next id, which reads as success. Replies that
// need content are spelled out by subject; see Replies.h. For tests it can be made to fail in the ways that servers do.
#pragma once

#include <list>

#include "engine/Signal.h"
#include "engine/time/Lifetime.h"
#include "framework/network/MessageReader.h"
#include "practice/server/Player.h"

namespace vextor::practice {

struct Account {
  int64_t guid = 0;
  int64_t verifyCode = 0;  ///< the ticket with which the game server is entered; 0: none
  int accessLevel = 0;
  std::optional<Player> player;
};

/// What happens to one request in place of the usual.
enum class Fault {
  Silence,     ///< it is dropped
  Cut,         ///< the connection is lost before it is heard
  LostAnswer,  ///< what it asks for is done, but the connection is lost before the answer arrives
  Restart,     ///< the server restarts, the request unheard
};

/// Each begins at 05:00 on the clock of the server's zone: a week on Monday, a month on its first day.
enum class Period { Day, Week, Month };

class PracticeServer {
 public:
  /// Listens at a free port of the loopback address. Its texts are in that language: "cn", "tw" or "kr".
  explicit PracticeServer(const std::string& language = "cn");

  const EndPoint& Address() const { return address_; }

  /// It answers under that address too, at the same port.
  void AnswerAlsoAt(const std::string& ip);

  /// `answer(Player&, const Request&)` returns the reply. If it returns nothing, it sends what it likes by itself.
  /// Who asks without having entered the game loses the connection.
  template <Message Request, class Answer>
  void On(Answer answer) {
    OnSession<Request>([answer](Session& session, const Request& request) {
      if (!session.Playing()) return session.Close();
      Reply(session, [&] { return answer(*session.Playing(), request); });
    });
  }

  /// The same with `answer(Session&, const Request&)`, for what is asked on the way into the game.
  template <Message Request, class Answer>
  void OnSession(Answer answer) {
    answers_[Request::messageId] = [answer](Session& session, const EventArgs& request) {
      Reply(session, [&] { return answer(session, *request.As<Request>()); });
    };
  }

  /// `begin(Player&)` does what a new period does to a role's share of a subject, and tells the client of it. It is
  /// called once, however many have begun since the role last played; with a second argument, it is told how many.
  template <class Begin>
  void AtNew(Period period, Begin begin) {
    beginnings_.emplace_back(period, [begin](Player& player, int begun) {
      if constexpr (std::invocable<const Begin&, Player&, int>) {
        begin(player, begun);
      } else {
        begin(player);
      }
    });
  }

  /// Begins whatever has become due for that role; tells whether anything has. Who is playing need not ask for it.
  bool BeginDuePeriods(Player& player);

  /// Made when it is first asked for: any name is an account.
  Account& AccountOf(const std::string& name);

  std::map<std::string, Account> accounts;

  // For tests and plays.

  /// These two strike the next request of that id, once.
  void Inject(GameMessageDefine request, Fault fault) { injected_[request] = fault; }
  void Refuse(GameMessageDefine request, int32_t result) { injected_[request] = result; }
  /// Whether one of them has yet to strike.
  bool FaultPending() const { return !injected_.empty(); }

  /// To every client that is connected.
  template <Message M>
  void Push(const M& message) {
    Push(M::messageId, Encode(message).value());
  }
  void Push(GameMessageDefine id, std::string_view body);

  /// `note(Player&, const M&)` remembers what such a push has told that role.
  template <Message M, class Note>
  void OnPush(Note note) {
    notes_[M::messageId] = [note](Player& player, std::string_view body) { note(player, Decode<M>(body).value()); };
  }

  std::optional<int> nextFace;  ///< of the die that the server throws, once

  void CutConnections();

  /// Until Start nobody can connect. Tickets are forgotten, players are not.
  void Stop();
  void Start();

  template <Message M>
  std::vector<M> Received() const {
    std::vector<M> requests;
    for (const ReceivedMessage& message : received) {
      if (const M* request = message.record.As<M>()) requests.push_back(*request);
    }
    return requests;
  }

  /// Every request so far, in order.
  std::vector<ReceivedMessage> received;

 private:
  template <class Answer>
  static void Reply(Session& session, const Answer& answer) {
    if constexpr (std::is_void_v<decltype(answer())>) {
      answer();
    } else {
      session.Send(answer());
    }
  }

  void WatchPlayers();
  void Accept(const TcpListener::Accept& accept);
  void Take(Session& session, const ReceivedBatch& batch);
  void Serve(Session& session, const ReceivedMessage& request);
  void Answer(Session& session, const ReceivedMessage& request);

  EndPoint address_{"127.0.0.1"};
  std::map<GameMessageDefine, std::function<void(Session&, const EventArgs&)>> answers_;
  std::map<GameMessageDefine, std::function<void(Player&, std::string_view)>> notes_;
  std::vector<std::pair<Period, std::function<void(Player&, int)>>> beginnings_;
  std::map<GameMessageDefine, std::variant<Fault, int32_t>> injected_;
  std::list<Session> sessions_;
  std::optional<TcpListener> listener_;
  std::vector<TcpListener> others_;
  Subscription clock_;
};

/// What somebody else does in so many seconds. It waits for the tables, which are away while the client restarts.
void Later(Lifetime& life, double seconds, Action deed);

/// When the next day begins for whoever plays now.
int64_t NextDay();

/// Answers need them. They are gone when the last words of a client arrive that has restarted since.
bool ClientHasTables();

}  // namespace vextor::practice
