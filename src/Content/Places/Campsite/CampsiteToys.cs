using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Lights;
using Content.Music;
using Content.Plants;
using Content.Toys;
using static Content.Pictures.Campsite;

namespace Content;

/// <summary>The signpost, the supper on its blanket, and the toys and cuddly animals in the grass.</summary>
/// <remarks>Positions are pixels from the upper left corner of the campsite.</remarks>
internal static class CampsiteToys
{
    public static void AddCampToys(this Stage room)
    {
        room.AddSupper(4060, 706);
        room.AddTreatsForAnimals();
        room.AddGlowMushroom(MushroomColor.Blue, 3026, 742, size: 0.8f);
        room.AddGlowMushroom(MushroomColor.Pink, 2986, 750, size: 0.6f);

        AddHikersThings(room, 886, 742);
        room.AddClothing(Clothes.RainBoots, 970, 746);
        AddStargazersThings(room, 3270, 740);
        room.AddToy(ToyInstruments.Banjo, 1704, 738); // by the fire
        room.AddToy(Playthings.Kite, 3640, 734);
        room.AddToy(Flowers.MapleLeaf, 3706, 746);

        // The first three have a treat beside them: see AddTreatsForAnimals.
        room.AddToy(CuddlyToys.Hedgehog, 1216, 748);
        room.AddToy(CuddlyToys.Chipmunk, 1990, 742);
        room.AddToy(CuddlyToys.LadyBeetle, 2908, 752);
        room.AddToy(CuddlyToys.Rabbit, 3866, 742); // by the supper
        room.AddToy(CuddlyToys.Beaver, 5010, 740); // by a sleeping bag
    }

    /// <summary>Adds the signpost between the bubble and the first tent. A tap on its star starts the bubble.</summary>
    public static void AddCampSign(this Stage room, NavigatorWithAnimation bubble)
    {
        Piece post = room.AddFurniture("Signpost", 452, 572).Layers(Signpost);
        post.Pressed().Swings(degrees: 5).Sounds(Sounds.Tap.Wood);

        // The star is painted on the post, and gets a touch area of its own. Like all ways out, it is named after where it leads.
        Piece star = post.AddGroup($"To {Hub.Definition.Name}", 0, -100).TouchArea(0, 0, width: 156, height: 48);
        star.Pressed().Swings(post, degrees: 5).Sounds(Sounds.Tap.Wood);
        star.Tapped().Does(bubble.Navigate);
    }

    private static void AddHikersThings(Stage room, float x, float y)
    {
        room.AddToy(Bags.Backpack, x, y - 10);
        room.AddToy(Torches.Torch, x - 50, y + 4);
    }

    private static void AddStargazersThings(Stage room, float x, float y)
    {
        room.AddToy(Telescopes.Telescope, x, y);
        room.AddToy(HouseholdThings.Camera, x + 62, y + 8);
    }

    private static void AddSupper(this Stage room, float x, float y)
    {
        room.AddPicnicBlanket(PicnicBlanket, x, y);
        room.AddToy(Foods.Sandwich, x - 100, y);
        room.AddToy(Foods.EarOfCorn, x - 146, y + 42); // between the blanket and the rabbit
        room.AddToy(Foods.RoastedSweetPotato, x, y);
        room.AddToy(Foods.Grapes, x + 50, y + 6);
        room.AddToy(Foods.Cookie, x + 100, y);
    }

    private static void AddTreatsForAnimals(this Stage room)
    {
        room.AddToy(Foods.ChocolateBar, 1340, 752, height: 34); // for the hedgehog
        room.AddToy(Foods.RedApple, 2940, 750); // for the ladybird
        room.AddToy(Foods.Chestnut, 2038, 750); // for the chipmunk
        room.AddToy(MugRed, Stuff.Glass, 1258, 752).Holds(Cooking.Drinks.Cocoa); // for the hedgehog as well
    }
}
