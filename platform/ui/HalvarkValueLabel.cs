using System.Globalization;
using System.Text;
using Engine;

namespace Halvark.UI;

/// <summary>Counts from the number that its label shows to a new one.</summary>
public sealed class HalvarkValueLabel : Component
{
    /// <summary>At the start of a series of changes.</summary>
    long initialValue;

    /// <summary>At the start of the present count.</summary>
    long startingValue;
    long currentValue;
    long targetValue;
    long? previousValue;
    float elapsedTime;
    bool isUpdating;

    /// <summary>Tells the difference.</summary>
    public HalvarkValueNotificationLabel? NotificationLabel { get; init; }

    /// <summary>Seconds of a count.</summary>
    public float Duration { get; init; } = 0.2f;

    /// <summary>Gives all digits one width, so that the text does not tremble.</summary>
    public bool MonospaceFont { get; init; }

    public bool UseCommaSeparatorFormat { get; init; }

    /// <summary>Of a digit, as a part of the text's size.</summary>
    public float MonospaceWidth { get; init; }

    public float CommaSeparatorMonospaceWidth { get; init; }

    public Action? OnValueChanged { get; set; }

    public Label Label => field ??= Object.Get<Label>() ?? throw new InvalidOperationException($"'{Object.Name}' has no label for its value.");

    public void SetValue(int value, bool animate) => SetValue((long)value, animate);

    public void SetValue(long value, bool animate)
    {
        targetValue = value;
        startingValue = currentValue;
        if (!animate || !IsRunning)
        {
            SetTargetValue();
            return;
        }

        if (!isUpdating) initialValue = startingValue;
        NotificationLabel?.ShowValue(targetValue - initialValue);
        elapsedTime = 0;
        if (!isUpdating) Run(Count);
    }

    /// <summary>Jumps to the end of the count.</summary>
    public void SetTargetValue()
    {
        elapsedTime = Duration;
        currentValue = targetValue;
        Write();
    }

    /// <summary>A count that was cut off is not taken up again.</summary>
    protected override void OnEnabled()
    {
        if (!isUpdating) return;
        isUpdating = false;
        SetTargetValue();
    }

    async Task Count(CancellationToken stop)
    {
        isUpdating = true;
        while (elapsedTime < Duration)
        {
            currentValue = startingValue + (long)Math.Floor((double)elapsedTime / Duration * (targetValue - startingValue));
            Write();
            await Wait.NextFrame(stop);
            elapsedTime += App.Current.Clock.Delta;
        }

        NotificationLabel?.HideValue();
        await Wait.NextFrame(stop);
        SetTargetValue();
        isUpdating = false;
    }

    void Write()
    {
        if (currentValue == previousValue) return;
        var text = currentValue.ToString(UseCommaSeparatorFormat ? "n0" : "d", CultureInfo.InvariantCulture);
        Label.Text = MonospaceFont ? Monospaced(text) : text;
        var isFirst = previousValue == null;
        previousValue = currentValue;
        if (!isFirst) OnValueChanged?.Invoke();
    }

    string Monospaced(string text)
    {
        var result = new StringBuilder();
        foreach (var part in text.Split(','))
        {
            if (result.Length > 0) result.Append(CultureInfo.InvariantCulture, $"<mspace={CommaSeparatorMonospaceWidth}em>,");
            result.Append(CultureInfo.InvariantCulture, $"<mspace={MonospaceWidth}em>{part}");
        }

        return result.ToString();
    }
}
