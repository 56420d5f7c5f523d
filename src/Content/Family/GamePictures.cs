namespace Content;

/// <summary>Pictures of the games of the family that are built into this game. The web host can publish newer ones.</summary>
public static class GamePictures
{
    /// <summary>Returns the square icon of a game, or null for a game that is newer than this one.</summary>
    /// <param name="identifier">Such as "talloway.sea".</param>
    public static Picture? IconOf(string identifier)
    {
        string name = identifier == App.HOME ? "talloway" : LastPartOf(identifier);
        return Pictures.Find($"promo/{name}-icon");
    }

    /// <summary>Returns pictures of three things that a child finds in a game.</summary>
    /// <param name="identifier">Such as "talloway.sea".</param>
    public static Picture[] SamplesOf(string identifier) => LastPartOf(identifier) switch
    {
        "sea" => [Icons.Octopus, Icons.SpiralShell, Icons.Seal],
        "bakery" => [Icons.Croissant, Icons.BirthdayCake, Icons.Doughnut],
        "castle" => [Icons.Castle, Icons.Crown, Icons.Unicorn],
        "dinosaurs" => [Icons.TRex, Icons.Sauropod, Icons.Egg],
        "fairies" => [Icons.Sparkles, Icons.Butterfly, Icons.Mushroom],
        "hospital" => [Icons.Stethoscope, Icons.AdhesiveBandage, Icons.Ambulance],
        "racing" => [Icons.RacingCar, Icons.ChequeredFlag, Icons.Trophy],
        "space" => [Icons.Rocket, Icons.RingedPlanet, Icons.Alien],
        "zoo" => [Icons.Elephant, Icons.Lion, Icons.Penguin],
        _ => [Icons.HouseWithGarden, Icons.TeddyBear, Icons.SoccerBall],
    };

    private static string LastPartOf(string identifier) => identifier[(identifier.LastIndexOf('.') + 1)..];
}
