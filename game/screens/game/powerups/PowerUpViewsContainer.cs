/*
 * Builds one view for each entry of PowerUpKinds.All and puts them in a row, above a hit area and
 * together with a notice. The template fills the fields, so the methods count on an object made
 * through it. Other code hides a view by its type, or asks for the scene object of a power-up or
 * of its coin.
 */
using Engine;

namespace Tiles;

/// <summary>The row of power-ups below the hand.</summary>
public sealed class PowerUpViewsContainer : Component
{
    public static readonly Template<PowerUpViewsContainer> Template = new(bar =>
    {
        // Has to come first, because the row below takes its children, and their order, from this
        // array.
        bar.powerUpViews = [.. PowerUpKinds.All.Select(kind => PowerUpView.Create(kind.Id))];
        return new("Power-ups")
        {
            Box = { Size = new(1000, 212) },
            Components = [bar],
            Children =
            [
                // Below the buttons, so that taps beside them reach nothing else.
                bar.blocker = new("Blocker") { Active = false, Box = { Anchors = Anchors.Fill }, Components = [new HitArea()] },
                new("Row") { Box = { Anchors = Anchors.Fill }, Components = [new Row { Gap = new(44, 0) }], Children = [.. bar.powerUpViews.Select(view => view.Object)] },
                bar.dcBlockedLabels = new("Not Available")
                {
                    Box = { Anchors = Anchors.Bottom, Size = new(580, 96), Position = new(0, -66) },
                    Components = [new Image { Sprite = Art.Card }],
                    Children = [Texts.Fill(Texts.Heading(38), "power_up/not_available")],
                },
            ],
        };
    });

    PowerUpView[] powerUpViews = [];
    SceneObject blocker = null!;
    SceneObject dcBlockedLabels = null!;

    /// <summary>Its place stays empty.</summary>
    public void SetPowerUpViewVisible(string powerUp, bool isVisible)
    {
        // A type without a view in the row is passed over silently.
        if (Array.Find(powerUpViews, view => view.Type == powerUp) is { } view) view.IsVisible = isVisible;
    }

    /// <summary>True where power-ups cannot be used.</summary>
    public void SetPowerUpEnabledState(bool state) => dcBlockedLabels.Active = state;

    /// <summary>
    /// Switches only the hit area beneath the row; the views themselves are not touched.
    /// </summary>
    public void SetPowerUpsBlocked(bool blocked) => blocker.Active = blocked;

    /// <summary>
    /// Gives null when no view holds a power-up with this item.
    /// </summary>
    public SceneObject? GetPowerUpTransform(string inventoryItemId) => Array.Find(powerUpViews, view => view.PowerUp?.ItemId == inventoryItemId)?.Object;

    /// <summary>
    /// Unlike GetPowerUpTransform this expects a match: a type without a view ends in a
    /// NullReferenceException.
    /// </summary>
    public SceneObject GetPowerUpCoinTransform(PowerUpTypes powerUpType) =>
        Array.Find(powerUpViews, view => view.Type == PowerUpConstants.GetStringValue(powerUpType))!.PriceTagCoinTransform;
}
