namespace Tiles;

public interface IPowerUpReminder
{
    IPowerUp PowerUp { get; }

    /// <summary>Whether the player should be reminded of the power-up now.</summary>
    bool PerformReminderCheck();
}
