namespace Content.Household;

/// <summary>A television. Each tap changes the channel, which has another picture and another tune.</summary>
public static class Televisions
{
    /// <summary>Puts the television on a piece of furniture.</summary>
    public static void AddTelevision(this Surface top, float x)
    {
        Toy television = top.AddToy(Icons.Television, Stuff.Heavy, x, height: 122).Bulky().SoundsWhenTapped(Sounds.Switch.Button);
        Piece programme = television.Look.Put(Icons.TropicalFish, -7, -42).ScaledToHeight(42).Glowing();
        television.Tapped.PlaysNextTune(Sounds.Music.Television).Cycles(programme, Icons.TropicalFish, Icons.Locomotive, Icons.Sauropod);
    }
}
