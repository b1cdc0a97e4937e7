namespace Engine;

/// <summary>What the lower folders need of the application that runs them.</summary>
interface IApplication
{
    string Clipboard { get; set; }

    void Write(LogLine line);

    /// <summary>The application's one object of this type, or null.</summary>
    T? Find<T>() where T : class;
}
