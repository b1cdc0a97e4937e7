using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

/// <summary>The answer to triggers.</summary>
[JsonObject(MemberSerialization.OptIn)]
sealed class LiveOpsCampaignsResponse;
