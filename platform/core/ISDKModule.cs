namespace Halvark;

/// <summary>A part of the platform that the game may replace by its own.</summary>
public interface ISDKModule
{
    /// <summary>Otherwise the owner calls <see cref="Init"/> itself.</summary>
    bool AutoInit { get; set; }

    bool Initialized { get; }

    /// <summary>All modules exist now, none has started.</summary>
    void DependenciesReady() { }

    Task Init();
}
