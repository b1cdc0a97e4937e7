/*
 * Shows help texts in a dialog and posts a player's message to the address given on the command
 * line. Register makes this object the desk that the game calls. ShowHelpCenter leads on to
 * ShowNewRequest if the player chooses to write, and that one asks for the text, sends it and
 * reports the outcome.
 */
using Engine;
using Halvark;
using Newtonsoft.Json.Linq;

namespace Desktop;

/// <summary>Stands in for the support desk: answers to some questions, and a line to write. The server on this machine takes what is sent.</summary>
sealed class SupportDesk : ISupportDesk, IDesktopPlugin
{
    static readonly string[] Questions = ["progress", "purchase", "adverts"];

    public void Register(Plugins plugins) => ZendeskManager.Current.Desk = this;

    public async Task ShowHelpCenter(Func<SupportRequest> describe)
    {
        var answers = string.Join("\n\n", Questions.Select(question => Text(question)));
        if (await Dialog.Show(Text("title"), answers, Text("write"), Text("close"))) await ShowNewRequest(describe);
    }

    public async Task ShowNewRequest(Func<SupportRequest> describe)
    {
        var request = describe();
        // Closing the dialog or leaving the text empty ends here, with nothing logged or sent.
        if (await Dialog.AskForText(Text("request"), Text("hint"), Text("send"), Text("close")) is not { Length: > 0 } message) return;
        // Logged before the sending, so it counts attempts, also those that fail.
        ZendeskManager.Current.AnalyticsDelegate.LogSendMessageToSupport();
        // Without "supporturl" nothing is sent, and the player is shown the "failed" text.
        var isSent = CommandLine.Get("supporturl") is { } url && await Send(url, request, message).OrGoOn();
        await Dialog.Show(Text("title"), Text(isSent ? "sent" : "failed"), Text("close"), null);
    }

    static string Text(string key) => App.Current.Language.Translate($"support/{key}") ?? "";

    static async Task<bool> Send(string url, SupportRequest request, string message)
    {
        var body = new JObject
        {
            ["name"] = request.Credentials.UserName,
            ["email"] = request.Credentials.UserEmail,
            ["comment"] = message,
            ["custom_fields"] = JObject.FromObject(request.CustomFields),
        };
        var answer = await new EngineHttpClient(new(url)).SendAsync<JObject, JObject>("/api/v2/requests", HttpMethod.Post, body.ToString());
        return answer.IsSuccessful;
    }
}
