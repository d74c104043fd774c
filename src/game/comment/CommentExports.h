// What scripts may use of comments.
#pragma once

namespace vextor {

class Client;

void ExportComment(Client& client);

}  // namespace vextor
