/*
 * Carries one log message; when printed, an exception's full text replaces Text.
 */
namespace Engine;

public sealed record LogLine(LogKind Kind, string Text, Exception? Exception = null)
{
    public override string ToString() => Exception == null ? $"{Kind}: {Text}" : $"{Kind}: {Exception}";
}
