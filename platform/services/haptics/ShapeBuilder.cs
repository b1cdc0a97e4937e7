namespace Halvark;

/// <summary>Puts a vibration together from steps, in the form that the system plays: times, and strengths from 0 to 255.</summary>
public abstract class ShapeBuilder(Plugin vibrator)
{
    protected List<long> Timings { get; } = [];

    /// <summary>Empty where the device knows only on and off. The times then begin with a pause.</summary>
    protected List<int> Amplitudes { get; } = [];

    protected float LastScale { get; set; }

    public abstract ShapeBuilder Buzz(int duration, float scale);

    public abstract ShapeBuilder Pause(int duration);

    public abstract ShapeBuilder Ramp(int duration, float startScale, float targetScale);

    public ShapeBuilder Ramp(int duration, float targetScale) => Ramp(duration, LastScale, targetScale);

    /// <summary>The answer stands for the vibration as long as the program runs.</summary>
    public int Register()
    {
        var id = vibrator.Call<int>("registerShape", Timings.ToArray(), Amplitudes.ToArray());
        Reset();
        return id;
    }

    public void TriggerRaw(int duration, float scale)
    {
        Reset();
        Buzz(duration, scale);
        vibrator.Call("triggerRaw", Timings.ToArray(), Amplitudes.ToArray());
        Reset();
    }

    public virtual void Reset()
    {
        Timings.Clear();
        Amplitudes.Clear();
        LastScale = 0;
    }
}
