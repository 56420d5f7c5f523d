namespace Content;

/// <summary>What the family's games look like before a file host has told more.</summary>
public static class GamePictures
{
    /// <summary>The game's square icon; none for a game that came out after this one.</summary>
    public static Picture? IconOf(string identifier) =>
        Pictures.Find($"promo/{(identifier == App.HOME ? "talloway" : identifier[(identifier.LastIndexOf('.') + 1)..])}-icon");

    /// <summary>Three things that a child finds in that game.</summary>
    public static Picture[] SamplesOf(string identifier) => identifier[(identifier.LastIndexOf('.') + 1)..] switch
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
}
