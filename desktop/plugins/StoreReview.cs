using Halvark;
using Tiles;

namespace Desktop;

/// <summary>Stands in for the store's own question for a review: leads to the page of the game.</summary>
sealed class StoreReview : IDesktopPlugin
{
    public void Register(Plugins plugins) => plugins["com.halvark.inappreview.InAppReview"] = new()
    {
        ["RequestReview"] = _ =>
        {
            WebLink.Open(InviteFriendsScreen.BaseLink);
            return null;
        },
    };
}
