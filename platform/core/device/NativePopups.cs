namespace Halvark;

/// <summary>Dialogs of the system itself. The answer is true for the yes button.</summary>
public static class NativePopups
{
    public static Task<bool> ShowPopup(string title, string message, string yesButtonText, Action<bool>? callback = null) =>
        ShowPopup(title, message, yesButtonText, null, callback);

    public static async Task<bool> ShowPopup(string title, string message, string yesButtonText, string? noButtonText, Action<bool>? callback = null)
    {
        var answer = await Plugins.Ask<bool>("com.halvark.NativePopup", "ShowPopup", title, message, yesButtonText, noButtonText);
        callback?.Invoke(answer);
        return answer;
    }
}
