namespace Content.Ways;

/// <summary>Doors that never open. A child who knocks hears the people or animals behind the door.</summary>
public static class ShutDoors
{
    private const float ANSWER_SECONDS = 0.7f; // from the knock to the answer

    /// <summary>Adds a shut door to the front of a house.</summary>
    /// <param name="knock">The sound of a tap on the door.</param>
    /// <param name="voices">The answers, of which each tap plays the next.</param>
    /// <returns>The moment at which somebody answers.</returns>
    public static Moment ShutDoor(this Piece front, Picture door, SoundAsset knock, params SoundAsset[] voices)
    {
        Piece leaf = front.AddGroup("Shut door").Layers(door);
        Moment knocked = leaf.Tapped().Wobbles().Sounds(knock);
        return knocked.After(ANSWER_SECONDS).PlaysNextSound(voices).Shakes(degrees: 1, seconds: 0.6f);
    }
}
