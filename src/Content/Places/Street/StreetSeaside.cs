using Content.Cooking;
using Content.Plants;
using Content.Rides;
using Content.Toys;
using Content.Water;
using Content.Ways;
using static Content.Pictures.Hub;
using static Content.Pictures.Street;

namespace Content;

/// <summary>
/// The end of the street that the game under the sea adds. Over its fountain floats a bubble that leads from the home game down to the
/// mermaids, and from the game under the sea back home.
/// </summary>
/// <remarks>
/// Positions on a front are pixels to the right and down, from the middle of its foot; all others count from the upper left corner of the
/// place.
/// </remarks>
internal static class StreetSeaside
{
    /// <summary>The middle of the view for a child who enters the street from the main menu of the game under the sea.</summary>
    public const float START_X = FOUNTAIN_X;

    // The middle of each house and prop.
    public const float METRO_X = 11380;
    private const float FOUNTAIN_X = 8620;
    private const float SHELL_SHOP_X = 8990;
    private const float COTTAGE_X = 9560;
    private const float FISH_KITCHEN_X = 10270;
    private const float SUBMARINE_X = 10750;

    private const float BUBBLE_Y = 250;

    /// <summary>Adds the houses, which are built anew at each visit.</summary>
    public static void AddSeaside(this Backdrop scenery)
    {
        scenery.AddHedge(8480);
        scenery.AddHedge(8760);
        scenery.AddHedge(SUBMARINE_X + 230);
        scenery.AddMetro(METRO_X);

        // The shell shop and the fish kitchen look like two houses further left, the toy shop and the bakery, but have other wares.
        scenery.AddFront(SHELL_SHOP_X, ToyShop).WobblesWhenTapped(Sounds.Door.Knock).DecorateShellShop();
        Piece cottage = scenery.AddFront(COTTAGE_X, Cottage).WobblesWhenTapped(Sounds.Door.Knock).LitAtNight(CottageLights);
        cottage.DecorateCottage(Icons.Penguin, Sounds.Animal.Duck);
        cottage.ShutDoor(CottageDoorClosed, Sounds.Door.Knock, Sounds.Voice.Girl.Giggle, Sounds.Water.Splash, Sounds.Voice.Man.Hello)
            .Puffs(Puff.Bubbles, 0, -200);
        scenery.AddFront(FISH_KITCHEN_X, Bakery).WobblesWhenTapped(Sounds.Door.Knock).DecorateFishKitchen();

        // The bubble leads to the other one of the two games.
        if (App.IsSea) scenery.AddBubbleDoor(App.HOME_GAME_ID, DoorHome, FOUNTAIN_X, BUBBLE_Y);
        else scenery.AddBubbleDoor(App.SEA_GAME_ID, DoorSea, FOUNTAIN_X, BUBBLE_Y);
    }

    /// <summary>Adds the people, the toys and the props in front of the houses, which are saved.</summary>
    public static void AddSeasideLife(this Stage room)
    {
        Holder basin = room.AddFountain(FOUNTAIN_X, 650);
        basin.AddToy(Playthings.Swan, -80);
        basin.AddToy(CuddlyToys.Turtle, 70);
        room.AddSubmarine(SUBMARINE_X, 640);

        room.AddPerson(Cast.Marina, FOUNTAIN_X + 258, 652).Holds(SeaFinds.SpiralShell, Side.Right);
        room.AddPerson(Cast.Arlo, SHELL_SHOP_X + 485, 660);
        room.AddPerson(Cast.Coral, FISH_KITCHEN_X + 160, 656).Holds(Foods.FriedShrimp, Side.Right);

        room.AddToy(CuddlyToys.Seal, FOUNTAIN_X - 210, 668);

        // What Arlo has brought up from the sea.
        room.AddToy(SeaFinds.Coral, SHELL_SHOP_X + 330, 662);
        room.AddClothing(Clothes.DivingMask, SHELL_SHOP_X + 376, 672).SoundsWhenTapped(Sounds.Water.Bubbles);

        // An octopus that goes fishing.
        room.AddToy(CuddlyToys.Octopus, COTTAGE_X + 156, 664);
        room.AddToy(FishingGear.Pole, COTTAGE_X + 214, 670);

        // A crab that has found some sushi.
        room.AddToy(Foods.Sushi, FISH_KITCHEN_X - 190, 668);
        room.AddToy(CuddlyToys.Crab, FISH_KITCHEN_X - 136, 674);

        room.AddToy(SwimRings.Buoy, SUBMARINE_X + 300, 668);
    }

    private static void DecorateShellShop(this Piece shop)
    {
        shop.DecorateShopOfBlocks(Icons.SpiralShell, window =>
        {
            window.AddWare(Icons.Blowfish, 146, StreetShops.UPPER_SHELF_Y, height: 52).Hops(height: 30).Sounds(Sounds.Toy.Inflate);
            window.AddWare(Icons.Sailboat, 200, StreetShops.UPPER_SHELF_Y, height: 60).Swings(degrees: 14).Sounds(Sounds.Water.Splash);
            window.AddWare(Icons.Anchor, 250, StreetShops.UPPER_SHELF_Y, height: 54).Swings(degrees: 20).Sounds(Sounds.Tap.Metal);
            window.AddWare(Icons.Lobster, 298, StreetShops.UPPER_SHELF_Y, height: 54).Shakes().Sounds(Sounds.Tap.Rattle);
            window.AddWare(Icons.Shark, 152, StreetShops.LOWER_SHELF_Y, height: 56).Hops(height: StreetShops.WINDOW_HOP_HEIGHT)
                .Sounds(Sounds.Water.Bubbles);
            window.AddWare(Icons.Oyster, 226, StreetShops.LOWER_SHELF_Y, height: 50).Shakes(degrees: 6).Sounds(Sounds.Magic.Sparkle);
            window.AddWare(Icons.Squid, 294, StreetShops.LOWER_SHELF_Y, height: 62).Swings().Sounds(Sounds.Tap.Plop);
        });
        shop.ShutDoor(ToyShopDoorClosed, Sounds.Door.Knock, Sounds.Voice.Woman.Giggle, Sounds.Water.Bubbles, Sounds.Animal.Gull)
            .Puffs(Puff.Bubbles, 0, -200);
    }

    private static void DecorateFishKitchen(this Piece kitchen)
    {
        kitchen.DecorateShopOfTreats(Icons.Fish, Icons.BentoBox,
            (Icons.Lobster, 58), (Icons.Shrimp, 46),
            (Icons.Sushi, 32), (Icons.FriedShrimp, 40), (Icons.FishCakeWithSwirl, 38), (Icons.RiceBall, 40), (Icons.Oyster, 34));
        kitchen.ShutDoor(BakeryDoorClosed, Sounds.Bell.Shop, Sounds.Kitchen.Sizzle, Sounds.Voice.Man.Giggle, Sounds.Kitchen.Ding)
            .Puffs(Puff.Steam, 0, -250);
    }
}
