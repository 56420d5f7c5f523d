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

/// <summary>The people in the ghosts' cabin, and the toys on its floor.</summary>
/// <remarks>
/// Each group of toys is named after its first one. It has its x and y in the cabin, in pixels, and its toys count from there.
/// </remarks>
internal static class GhostRoomToys
{
    public static void AddVisitors(this Stage room)
    {
        room.AddPerson(GhostRoomPeople.Wendel, 1180, 716);
        room.AddPerson(GhostRoomPeople.Nyala, 2434, 694);
        room.AddPerson(GhostRoomPeople.Florin, 2806, 698).Holds(FairStalls.HeartBalloon);
        room.AddPerson(GhostRoomPeople.Kobi, 3126, 724);
        room.AddPerson(GhostRoomPeople.Morwenna, 3720, 706).Holds(Playthings.MagicWand, Side.Right);
    }

    public static void AddHauntedToys(this Stage room)
    {
        AddPumpkin(room, PumpkinLarge, Wisp1, 356, 622);
        AddPumpkin(room, PumpkinSmall, Wisp2, 450, 632);
        AddPumpkin(room, PumpkinWhite, Wisp4, 3480, 640);
        room.AddPumpkinPot(3250, 620);
        room.AddToy(CushionPumpkin, Stuff.Plush, 3300, 732).SoundsWhenTapped(Sounds.Tap.Cushion);
        AddWitchHatGroup(room, 130, 734);
        AddMoonCushionGroup(room, 740, 728);
        AddTeddyWithInstruments(room, 1300, 732);
        AddScrollGroup(room, 1790, 728);
        AddMagicHatGroup(room, 2210, 734);
        AddStarCushionGroup(room, 2960, 728);

        room.AddToy(Beverages.Teapot, 3540, 730);
        room.AddToy(Playthings.Yarn, 620, 738); // in front of the rocking chair
        room.AddToy(HouseholdThings.Broom, 3470, 722);
        room.AddToy(Playthings.NestingDolls, 3598, 734);
    }

    /// <summary>Adds a pumpkin that can wear a hat. At a tap, a will-o'-the-wisp jumps out of it, and its face glows.</summary>
    private static void AddPumpkin(Stage room, Picture look, Picture wisp, float x, float y)
    {
        const float FACE_WIDTH_SHARE = 0.56f; // of the pumpkin's width
        const float FACE_Y_SHARE = 0.39f; // of the pumpkin's height, from its foot up to its face

        Toy pumpkin = room.AddToy(look, Stuff.Plant, x, y).HidesAnimal(wisp, Sounds.Ghost.Giggle, height: 36, y: -28);
        float width = Board.Pixels(pumpkin.Outline.Width);
        float height = Board.Pixels(pumpkin.Outline.Height);
        Piece face = pumpkin.Look.Put(PumpkinFace, 0, -height * FACE_Y_SHARE).IgnoredByFingers().Glowing();
        face.Scaled(width * FACE_WIDTH_SHARE / Board.Pixels(PumpkinFace.DrawnArea.Width));
        pumpkin.Tapped.ShowsBriefly(face, seconds: 2.4f);
        pumpkin.Look.AddHeadwearHolders();
    }

    private static void AddWitchHatGroup(Stage room, float x, float y)
    {
        room.AddClothing(GhostRoomPeople.WitchHat, x, y);
        room.AddToy(CuddlyToys.Mouse, x + 78, y + 6);
        room.AddToy(Foods.Candy, x + 124, y - 2);
    }

    private static void AddMoonCushionGroup(Stage room, float x, float y)
    {
        room.AddToy(CushionMoon, Stuff.Plush, x, y - 4).SoundsWhenTapped(Sounds.Tap.Cushion);
        room.AddToy(Telescopes.Telescope, x - 76, y - 8);
        room.AddToy(Treasures.Hourglass, x + 72, y + 6);
    }

    /// <summary>Adds a teddy bear with three instruments in front of the coffin bed.</summary>
    private static void AddTeddyWithInstruments(Stage room, float x, float y)
    {
        room.AddToy(Teddy, Stuff.Plush, x, y - 2).BehavesLikeDoll().SoundsWhenTapped(Sounds.Ghost.Giggle).Tapped.Hops(height: 30);
        room.AddToy(ToyInstruments.Violin, x + 74, y - 8);
        room.AddToy(ToyInstruments.Drum, x + 136, y + 2);
        room.AddToy(HouseholdThings.Bell, x - 62, y + 6);
    }

    private static void AddScrollGroup(Stage room, float x, float y)
    {
        room.AddToy(Treasures.Scroll, x, y - 6);
        room.AddToy(Playthings.Feather, x + 56, y + 2);
        room.AddToy(Torches.Torch, x + 140, y + 8);
        room.AddToy(Foods.Cupcake, x - 56, y + 6);
    }

    private static void AddMagicHatGroup(Stage room, float x, float y)
    {
        room.AddMagicHat(x, y - 8, Sounds.Toy.Squeak);
        room.AddToy(ToyDice.Die, x + 92, y + 4);
        room.AddToy(CuddlyToys.Frog, x - 92, y + 4);
    }

    private static void AddStarCushionGroup(Stage room, float x, float y)
    {
        room.AddToy(CushionStar, Stuff.Plush, x, y).SoundsWhenTapped(Sounds.Tap.Cushion);
        room.AddToy(Foods.Cookie, x + 68, y + 8);
    }

    /// <summary>Adds a pot that looks like a pumpkin, with sweets under its lid.</summary>
    private static void AddPumpkinPot(this Stage room, float x, float y)
    {
        Piece pot = room.AddFurniture("Pumpkin pot", x, y, shadowRadius: 60).Layers(PumpkinPotBack);
        Piece open = pot.AddGroup("Open");
        Holder inside = open.AddContainer(0, -46, width: 80, reachAbove: 90);
        inside.AddToy(Foods.Lollipop, -20);
        inside.AddToy(Foods.Candy, 18);
        inside.AddToy(Foods.ChocolateBar, 0);
        Piece front = pot.Put(PumpkinPotFront);
        Piece lid = pot.Put(PumpkinPotLid, 0, -74);
        pot.AddSwitch().FlippedBy(front, lid).Opens(lid, open, DoorSounds.Lid);
    }
}
