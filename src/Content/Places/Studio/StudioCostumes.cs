using static Content.Clothes;

namespace Content;

/// <summary>What the players on the stage dress up in.</summary>
internal static class StudioCostumes
{
    public static void AddCostumes(this Stage room)
    {
        Piece rail = room.Stand("Costume rail", 4600, 606, shadow: 150).Layers(Pictures.Bedroom.Rail).Answers(Sounds.Tap.Metal);
        rail.Hook(-90, -228).Clothing(PirateShirt.In(0xf8564f));
        rail.Hook(0, -228).Clothing(Dress.In(0xffd53f));
        rail.Hook(90, -228).Clothing(PirateTrousers.In(0x35a9a4));

        room.Clothing(CatEars, 4500, 690);
        room.Clothing(PartyHat, 4590, 712);
        room.Clothing(Eyepatch, 4680, 690);
        room.Toy(Icons.Trumpet, Stuff.Metal, 3850, 724, high: 50).Says(Sounds.Play.Trumpet).Tapped.Puffs(Puff.Notes, 0, -40);
        room.Toy(Icons.Maracas, Stuff.Wood, 3950, 736, high: 60).Says(Sounds.Play.Maracas).Tapped.Shakes();
        room.Toy(Icons.ClapperBoard, Stuff.Wood, 4200, 732, high: 62).Says(Sounds.Body.Clap);
        room.Toy(Icons.MagicWand, Stuff.Wood, 4430, 716, high: 66).Says(Sounds.Magic.Sparkle).Tapped.Puffs(Puff.Sparkles, 0, -60);
    }
}
