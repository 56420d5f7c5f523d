using static Content.Pictures.GhostRoom;

namespace Content;

/// <summary>Who plays with the ghosts, and what lies about.</summary>
internal static class GhostRoomToys
{
    public static void AddGhostFriends(this Stage room)
    {
        room.Person(GhostRoomPeople.Wendel, 1180, 716);
        room.Person(GhostRoomPeople.Nyala, 2434, 694);
        room.Person(GhostRoomPeople.Florin, 2806, 698);
        room.Person(GhostRoomPeople.Kobi, 3126, 724);
        room.Person(GhostRoomPeople.Morwenna, 3720, 706).Holds(Icons.MagicWand, Stuff.Wood, high: 54, Side.Right);
    }

    public static void AddHauntedToys(this Stage room)
    {
        room.Toy(PumpkinLarge, Stuff.Plant, 356, 622);
        room.Toy(PumpkinSmall, Stuff.Plant, 450, 632);
        room.Toy(PumpkinWhite, Stuff.Plant, 3480, 640);
        room.AddPumpkinPot(3250, 620);
        room.Toy(CushionMoon, Stuff.Plush, 760, 726).Says(Sounds.Tap.Cushion);
        room.Toy(CushionStar, Stuff.Plush, 2980, 726).Says(Sounds.Tap.Cushion);
        room.Toy(CushionPumpkin, Stuff.Plush, 3300, 732).Says(Sounds.Tap.Cushion);
        room.Toy(Teddy, Stuff.Plush, 1260, 730).Doll().Says(Sounds.Ghost.Giggle).Tapped.Hops(height: 30);

        room.Clothing(GhostRoomPeople.WitchHat, 130, 734);

        room.Scatter(
        [
            (Icons.Mouse, Stuff.Plush, 40, Sounds.Animal.Mouse, 330, 704),
            (Icons.Bell, Stuff.Metal, 46, Sounds.Bell.Hand, 900, 720),
            (Icons.NestingDolls, Stuff.Wood, 56, Sounds.Tap.Rattle, 1020, 726),
            (Icons.Violin, Stuff.Wood, 66, Sounds.Studio.Violin, 1360, 726),
            (Icons.Yarn, Stuff.Cloth, 44, Sounds.Tap.Cushion, 1460, 728),
            (Icons.HourglassDone, Stuff.Glass, 56, Sounds.Tap.Glass, 1560, 718),
            (Icons.Scroll, Stuff.Paper, 48, Sounds.House.Page, 1800, 722),
            (Icons.Frog, Stuff.Plush, 46, Sounds.Animal.Frog, 1910, 728),
            (Icons.Drum, Stuff.Wood, 56, Sounds.Play.Drum, 2180, 724),
            (Icons.TopHat, Stuff.Cloth, 54, Sounds.Magic.Surprise, 2290, 730),
            (Icons.Balloon, Stuff.Plastic, 66, Sounds.Toy.Squeak, 2890, 722),
            (Icons.Broom, Stuff.Wood, 84, Sounds.Weather.Gust, 3440, 726),
            (Icons.Teapot, Stuff.China, 50, Sounds.Tap.Glass, 3590, 730),
            (Icons.Telescope, Stuff.Metal, 56, Sounds.Tap.Metal, 640, 728),
            (Icons.Flashlight, Stuff.Plastic, 44, Sounds.Switch.Button, 1090, 734),
            (Icons.Feather, Stuff.Cloth, 48, Sounds.Tap.Rustle, 1690, 730),
            (Icons.PuzzlePiece, Stuff.Wood, 40, Sounds.Tap.Wood, 550, 728),
            (Icons.GameDie, Stuff.Wood, 38, Sounds.Tap.Rattle, 2000, 734),
        ]);

        room.Food(Icons.Candy, 240, 730, high: 40);
        room.Food(Icons.Croissant, 460, 730, high: 38);
        room.Food(Icons.Cupcake, 1740, 730, high: 44);
        room.Food(Icons.Cookie, 3060, 730, high: 36);
    }

    /// <summary>Under its lid are sweets.</summary>
    private static void AddPumpkinPot(this Stage room, float x, float y)
    {
        Piece pot = room.Stand("Pumpkin pot", x, y, shadow: 60).Layers(PumpkinPotBack), open = pot.Thing("Open");
        Holder inside = open.Container(0, -46, 80, reach: 90);
        inside.Food(Icons.Lollipop, -20, high: 64);
        inside.Food(Icons.Candy, 18, high: 40);
        inside.Food(Icons.ChocolateBar, 0, high: 50);
        Piece front = pot.Put(PumpkinPotFront), lid = pot.Put(PumpkinPotLid, 0, -74);
        pot.Switch().FlippedBy(front, lid).Opens(lid, open, DoorSounds.Lid);
    }
}
