/*
 * Answers an installation's call with a new session and the token of its account, by which later
 * requests can be matched to it.
 */
namespace Desktop;

/// <summary>Makes an installation known and begins its first session.</summary>
sealed class InstallInitEndpoint : IEndpoint
{
    public string Path => "/api/v4/install_init";

    public ServerAnswer Answer(ServerRequest request)
    {
        var installId = (string?)request.Body["install_id"];
        if (string.IsNullOrEmpty(installId)) throw new Refusal(1000, "The installation has no id.");
        // The same id gets the same account again, and so the same token.
        var account = request.Server.Accounts.Install(installId);
        var session = Session.Begin(request, account);
        session["token"] = account.Token;
        return ServerAnswer.Json(session);
    }
}
