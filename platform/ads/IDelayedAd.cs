namespace Halvark.Ads;

/// <summary>An advert that may be shown, when the game is ready for it.</summary>
public interface IDelayedAd
{
    AdShowResult Show();
}
