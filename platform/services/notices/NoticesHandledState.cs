using Newtonsoft.Json;

namespace Halvark;

/// <summary>The notices that the player has seen, in the order in which they were seen.</summary>
public sealed class NoticesHandledState
{
    [JsonProperty("handled_notice_ids", NullValueHandling = NullValueHandling.Ignore)]
    readonly List<int> handledNoticeIds = [];

    public bool Contains(int noticeId) => handledNoticeIds.Contains(noticeId);

    /// <summary>False when it was seen before.</summary>
    public bool Add(int noticeId)
    {
        if (Contains(noticeId)) return false;
        handledNoticeIds.Add(noticeId);
        return true;
    }
}
