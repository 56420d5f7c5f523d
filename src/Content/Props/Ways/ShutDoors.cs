namespace Content.Ways;

/// <summary>Doors that stay shut. Whoever knocks hears that somebody is in.</summary>
public static class ShutDoors
{
    private const float ANSWERED_AFTER = 0.7f; // seconds

    /// <summary>Adds a door to a front. A tap knocks at it; then those behind it answer, each in turn.</summary>
    public static Moment ShutDoor(this Piece front, Picture door, SoundAsset knock, params SoundAsset[] voices)
    {
        Piece leaf = front.Thing("Shut door").Layers(door);
        Moment knocked = leaf.Tapped().Wobbles().Sounds(knock);
        return knocked.After(ANSWERED_AFTER).SoundsInTurn(voices).Shakes(degrees: 1, seconds: 0.6f);
    }
}
