/*
 * Takes the pending notices one after another, turns each known type into a popup with a handler
 * for its answer, and waits for that answer before going on. Reactions maps the type to the method
 * that builds both, so a further type needs an entry there.
 */
using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>Shows the legal notices that are pending and of a kind that the game knows.</summary>
public sealed class TileGameNotices(INavigation navigation)
{
    static readonly Dictionary<string, Func<NoticeEntry, TileGameNoticeReaction>> Reactions = new() { ["privacy_policy"] = ShowPrivacyPolicy };

    public async Task ShowNotices()
    {
        foreach (var notice in Notices.Instance.GetPendingNotices(null))
        {
            // A notice without a type is looked up as an empty text, finds no entry and stays
            // unmarked.
            if (!Reactions.TryGetValue(notice.Type ?? "", out var react)) continue;
            var reaction = react(notice);
            // A later version may know its texts.
            if (!HasTexts(reaction.Intent)) continue;
            // Marked before the popup opens, so the mark stands even if the program ends before
            // the answer.
            Notices.Instance.MarkNoticeHandled(notice.Id);
            reaction.HandleResult(await navigation.ShowPopup<SimplePopup>(reaction.Intent));
        }
    }

    /// <summary>
    /// One missing key or blank translation is enough to hold back the whole popup.
    /// </summary>
    static bool HasTexts(SimplePopupIntent intent) =>
        new[] { intent.TitleKey, intent.MessageKey, intent.YesButtonTextKey, intent.NoButtonTextKey }
            .All(key => key != null && !string.IsNullOrWhiteSpace(App.Current.Language.Translate(key)));

    static TileGameNoticeReaction ShowPrivacyPolicy(NoticeEntry notice)
    {
        var data = new PrivacyPolicyNoticeData(notice.Data);
        return new(
            new()
            {
                TitleKey = data.TitleTranslationKey,
                MessageKey = data.BodyTranslationKey,
                YesButtonTextKey = data.ButtonOkTranslationKey,
                NoButtonTextKey = data.ButtonViewPolicyTranslationKey,
            },
            isOk =>
            {
                // The second button is the one for viewing the policy, so false opens the page and
                // true does nothing more.
                if (!isOk) WebLink.Open(data.Url);
            });
    }
}
