using Content.Castle;
using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Lights;
using Content.Music;
using Content.Pirates;
using Content.Toys;
using static Content.Pictures.GhostRoom;

namespace Content;

/// <summary>Who plays with the ghosts, and what lies about.</summary>
internal static class GhostRoomToys
{
    public static void AddGhostFriends(this Stage room)
    {
        room.Person(GhostRoomPeople.Wendel, 1180, 716);
        room.Person(GhostRoomPeople.Nyala, 2434, 694);
        room.Person(GhostRoomPeople.Florin, 2806, 698).Holds(FairStalls.HeartBalloon);
        room.Person(GhostRoomPeople.Kobi, 3126, 724);
        room.Person(GhostRoomPeople.Morwenna, 3720, 706).Holds(Playthings.MagicWand, Side.Right);
    }

    public static void AddHauntedToys(this Stage room)
    {
        AddPumpkin(room, PumpkinLarge, Wisp1, 356, 622);
        AddPumpkin(room, PumpkinSmall, Wisp2, 450, 632);
        AddPumpkin(room, PumpkinWhite, Wisp4, 3480, 640);
        room.AddPumpkinPot(3250, 620);
        room.Toy(CushionPumpkin, Stuff.Plush, 3300, 732).Says(Sounds.Tap.Cushion);
        AddHat(room, 130, 734);
        AddStargazing(room, 740, 728);
        AddConcert(room, 1300, 732);
        AddPoem(room, 1790, 728);
        AddMagic(room, 2210, 734);
        AddParty(room, 2960, 728);
        AddTea(room, 3540, 730);
    }

    /// <summary>It wears hats, and somebody very small peeks out of it, who lights its face.</summary>
    private static void AddPumpkin(Stage room, Picture look, Picture lodger, float x, float y)
    {
        // Of the pumpkin's width and height.
        const float FACE = 0.56f;
        const float FACE_AT = 0.39f;

        Toy pumpkin = room.Toy(look, Stuff.Plant, x, y).Lodges(lodger, Sounds.Ghost.Giggle, high: 36, y: -28);
        float wide = Board.Pixels(pumpkin.Outline.Width);
        float high = Board.Pixels(pumpkin.Outline.Height);
        Piece face = pumpkin.Look.Put(PumpkinFace, 0, -high * FACE_AT).Unmeasured().Glowing();
        face.Scaled(wide * FACE / Board.Pixels(PumpkinFace.DrawnArea.Width));
        pumpkin.Tapped.Flashes(face, seconds: 2.4f);
        pumpkin.Look.WearsThings();
    }

    private static void AddHat(Stage room, float x, float y)
    {
        room.Clothing(GhostRoomPeople.WitchHat, x, y);
        room.Toy(CuddlyToys.Mouse, x + 78, y + 6);
        room.Toy(Foods.Candy, x + 124, y - 2);
    }

    private static void AddStargazing(Stage room, float x, float y)
    {
        room.Toy(CushionMoon, Stuff.Plush, x, y - 4).Says(Sounds.Tap.Cushion);
        room.Toy(Telescopes.Telescope, x - 76, y - 8);
        room.Toy(Treasures.Hourglass, x + 72, y + 6);
    }

    /// <summary>For whoever sleeps there.</summary>
    private static void AddConcert(Stage room, float x, float y)
    {
        room.Toy(Teddy, Stuff.Plush, x, y - 2).Doll().Says(Sounds.Ghost.Giggle).Tapped.Hops(height: 30);
        room.Toy(ToyInstruments.Violin, x + 74, y - 8);
        room.Toy(ToyInstruments.Drum, x + 136, y + 2);
        room.Toy(HouseholdThings.Bell, x - 62, y + 6);
    }

    private static void AddPoem(Stage room, float x, float y)
    {
        room.Toy(Treasures.Scroll, x, y - 6);
        room.Toy(Playthings.Feather, x + 56, y + 2);
        room.Toy(Torches.Torch, x + 140, y + 8);
        room.Toy(Foods.Cupcake, x - 56, y + 6);
    }

    private static void AddMagic(Stage room, float x, float y)
    {
        room.MagicHat(x, y - 8, Sounds.Toy.Squeak);
        room.Toy(ToyDice.Die, x + 92, y + 4);
        room.Toy(CuddlyToys.Frog, x - 92, y + 4);
    }

    private static void AddParty(Stage room, float x, float y)
    {
        room.Toy(CushionStar, Stuff.Plush, x, y).Says(Sounds.Tap.Cushion);
        room.Toy(Foods.Cookie, x + 68, y + 8);
    }

    private static void AddTea(Stage room, float x, float y)
    {
        room.Toy(Beverages.Teapot, x, y);
        room.Toy(Playthings.Yarn, 620, 738);
        room.Toy(HouseholdThings.Broom, x - 70, y - 8);
        room.Toy(Playthings.NestingDolls, x + 58, y + 4);
    }

    /// <summary>Under its lid are sweets.</summary>
    private static void AddPumpkinPot(this Stage room, float x, float y)
    {
        Piece pot = room.Stand("Pumpkin pot", x, y, shadow: 60).Layers(PumpkinPotBack);
        Piece open = pot.Thing("Open");
        Holder inside = open.Container(0, -46, 80, reach: 90);
        inside.Toy(Foods.Lollipop, -20);
        inside.Toy(Foods.Candy, 18);
        inside.Toy(Foods.ChocolateBar, 0);
        Piece front = pot.Put(PumpkinPotFront);
        Piece lid = pot.Put(PumpkinPotLid, 0, -74);
        pot.Switch().FlippedBy(front, lid).Opens(lid, open, DoorSounds.Lid);
    }
}
