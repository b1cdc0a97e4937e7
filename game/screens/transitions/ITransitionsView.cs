namespace Tiles;

/// <summary>Covers the screen while the scenes change.</summary>
public interface ITransitionsView
{
    void Show();

    /// <summary>Stays covered until it is switched off again.</summary>
    void StopOnIdle(bool stop);

    /// <summary>The screen is covered.</summary>
    Task WaitForMidPoint();

    /// <summary>The screen is free again.</summary>
    Task WaitForEndPoint();
}
