using System.Globalization;
using Halvark.UI.DebugElements;

namespace Tiles;

/// <summary>The kinds of lines that tabs are made of.</summary>
static class Lines
{
    public static Label Gap => new() { LabelTextFormat = "" };

    public static Label Text(string text) => new() { LabelTextFormat = Plain(text) };

    /// <summary>A tap copies the value.</summary>
    public static Label Fact(string format, object? value) =>
        new() { LabelTextFormat = format, TextToCopy = Convert.ToString(value, CultureInfo.InvariantCulture) ?? "" };

    public static Button Button(string text, Action clicked, bool interactable = true) =>
        new() { LabelText = text, OnClick = clicked, Interactable = interactable };

    public static Toggle Switch(string text, bool isOn, Action<bool> set) => new() { LabelText = text, IsOn = isOn, OnValueChangedHandler = set };

    /// <summary>What is no whole number is refused.</summary>
    public static InputField Number(string text, int value, Action<int> set) =>
        Number(text, value, entered => DebugInputProcessingHelper.OnEndEditWithCallback(entered, set));

    public static InputField Number(string text, int value, Action<string> entered) => new()
    {
        LabelText = text,
        Text = value.ToString(CultureInfo.InvariantCulture),
        ContentType = Engine.TextKind.Integer,
        OnEndEditHandler = entered,
    };

    /// <summary>For a text with braces of its own.</summary>
    public static string Plain(string text) => text.Replace("{", "{{").Replace("}", "}}");
}
