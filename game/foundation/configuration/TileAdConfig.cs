using Newtonsoft.Json;

namespace Tiles;

/// <summary>Remote key "ov_ad_config". It has no settings yet.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class TileAdConfig;
