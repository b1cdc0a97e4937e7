using Newtonsoft.Json;

namespace Halvark;

/// <summary>For calls whose answer carries nothing.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class GameServerEmptyResponse;
