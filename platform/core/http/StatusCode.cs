namespace Halvark;

/// <summary>Whether an answer came and could be read, whatever it says.</summary>
public enum StatusCode
{
    Completed,
    Failed,
}
