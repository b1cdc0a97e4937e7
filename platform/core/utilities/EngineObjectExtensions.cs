using Engine;

namespace Halvark;

public static class EngineObjectExtensions
{
    /// <summary>For log lines: "ok", "dead" or "null".</summary>
    public static string GetEngineObjectStatus(this SceneObject? o) => o == null ? "null" : o.Exists() ? "ok" : "dead";
}
