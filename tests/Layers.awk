# Says which includes break the order of the house (README.md). It reads the doors in src/game/Game.cpp, then includes:
#
#   grep -rno '#include "[^"]*' src/*/ | awk -f tests/Layers.awk src/game/Game.cpp -

BEGIN {
  level["engine"] = 1
  level["framework"] = 2
  level["game"] = 3
  level["practice"] = 4
}

function Kind(file,    parts, depth, name) {
  depth = split(file, parts, "/")
  name = parts[depth]
  sub(/\.(h|cpp)$/, "", name)
  if (depth > 3) return "what shows"
  if (depth < 3 || tolower(name) == parts[2] || name ~ /Exports$|^Mod[A-Z]/) return "a door"  # with exports and modes
  return name ~ /(Messages|Tables|Records|Enums?|Events|Args?)$/ ? "data" : "rules"
}

# Why the file may not include that header; empty if it may.
function Objection(file, header,    from, to, kind, other) {
  split(file, from, "/")
  split(header, to, "/")
  if (level[to[1]] > level[from[1]]) return "a layer includes only those below it"

  kind = from[1] == "game" ? Kind(file) : ""
  if (kind != "data" && kind != "rules") return ""
  if (header ~ /^engine\/ui\/(Node|Widget|Window)/) return kind " have no use for a node"
  if (to[1] != "game") return ""

  other = Kind(header)
  if (other == "data") return ""
  if (kind == "data" || other != "rules") return kind " may not include " other
  if (!place[from[2]] || !place[to[2]]) return "game/Game.cpp lacks the door of one of the two"
  if (place[to[2]] > place[from[2]]) return "in game/Game.cpp, " to[2] " stands below " from[2]
  return ""
}

FILENAME != "-" {
  if (match($0, /Add[A-Za-z]+\(client\)/)) place[tolower(substr($0, RSTART + 3, RLENGTH - 11))] = FNR
  next
}

{
  includes++
  split($0, at, ":")
  header = substr($0, index($0, "\"") + 1)
  objection = Objection(substr(at[1], length("src/") + 1), header)
  if (objection != "") {
    print at[1] ":" at[2] " includes " header ": " objection
    broken = 1
  }
}

END { exit broken || !includes }
