using Content.Beauty;
using Content.Cooking;
using Content.Fairies;
using Content.Pirates;
using Content.Toys;
using static Content.Pictures.WitchKitchen;
using SpecialEffects = Framework.Extensions.SpecialSeeds.SpecialEffects;

namespace Content;

/// <summary>
/// The things on the floor of the witch's kitchen. Most are ingredients for the cauldron, and recipes ask for some of those: see
/// <see cref="PotionThings.Ingredients"/>.
/// </summary>
public static class WitchKitchenThings
{
    public static readonly Garment Underpants = new("underpants", Cut.Pants, 0xfff6fa) { Folded = ThingPants };

    private static readonly LiquidLook _inFlask = new(ThingJuiceLiquid, ThingJuiceSurface, Foam: null, Level: 32);

    public static void AddWitchThings(this Stage room)
    {
        AddIngredientsByCauldron(room, 996, 738);
        AddLaundry(room, 1440, 738);
        AddDinner(room, 2390, 738);
        AddThingsByJuiceTaps(room, 1906, 738);
        AddMagicThings(room, 3660, 736);
        room.AddPotionThing(ThingSlime, Sounds.Tap.Jiggle, 210, 742);
        room.AddToy(Treasures.OldKey, 150, 748);
        room.AddToy(Broom, Stuff.Wood, 4036, 650).SoundsWhenTapped(Sounds.Witch.Broom).Tapped.Swings(degrees: 8);
        room.AddWitchSweets();
    }

    private static void AddIngredientsByCauldron(Stage room, float x, float y)
    {
        room.AddPotionThing(ThingMushroom, Sounds.Tap.Pop, x, y - 10);
        room.AddPotionThing(ThingDrop, Sounds.Water.Drip, x - 58, y + 2);
        room.AddPotionThing(ThingEyes, Sounds.Tap.Boing, x + 62, y + 4);
        room.AddPotionThing(ThingLeaves, Sounds.Tap.Rustle, x + 200, y - 84);
        room.AddToy(CuddlyToys.Frog, x + 160, y - 64);
    }

    /// <summary>Adds underpants, a sock and a glove. They are ingredients, and can also be worn.</summary>
    private static void AddLaundry(Stage room, float x, float y)
    {
        const float WORN_SOCK_SCALE = 0.6f;

        room.AddPotionThing(Underpants.Make(), Sounds.Voice.Boy.Giggle, x, y - 12);
        room.AddPotionThing(ThingSock, Sounds.Body.Toot, x + 60, y)
            .WornAt(Figure.ShoeTag(Side.Left), WORN_SOCK_SCALE).WornAt(Figure.ShoeTag(Side.Right), WORN_SOCK_SCALE);
        room.AddPotionThing(ThingGlove, Sounds.Body.Applause, x - 52, y + 4).WornRoundAnArm(width: 50);
    }

    private static void AddDinner(Stage room, float x, float y)
    {
        room.AddPotionThing(ThingNoodles, Sounds.Food.Slurp, x - 26, y - 4);
        room.AddPotionThing(ThingOnion, Sounds.Body.Sneeze, x + 112, y + 4);
        room.AddToy(Foods.Carrot, x + 56, y + 8);
        room.AddToy(Foods.Tomato, x + 10, y + 8);
    }

    /// <summary>Adds a chicken, a flask of juice that makes people float, and something that makes people burp.</summary>
    private static void AddThingsByJuiceTaps(Stage room, float x, float y)
    {
        room.AddPotionThing(ThingChicken, Sounds.Animal.Hen, x - 56, y + 4);

        // The toy begins with the back of the flask, but recipes know it by the picture of the whole one.
        Toy flask = room.AddPotionThing(ThingJuiceBack, Sounds.Food.Slurp, x, y - 4).Named(ThingJuice.Value.Name);
        flask.BecomesClearVessel(LiquidItemBase.LiquidVolume.Small, _inFlask, ThingJuiceFront, spout: (0, -80));
        flask.Holds(Drinks.BerryJuice, level: 1).Bewitches(SpecialEffects.floating, Sounds.Salon.Floating);

        Toy burp = room.AddPotionThing(ThingBurp, Sounds.Witch.Burp, x + 56, y + 4);
        burp.TiltsAt(SocketTagValues.CHARACTER_MOUTH, degrees: -38, Sounds.Witch.Burp, at: (0, -54));
    }

    /// <summary>Adds a magic wand, a scroll and an hourglass on the rug before the armchair, and a toy mouse.</summary>
    private static void AddMagicThings(Stage room, float x, float y)
    {
        room.AddToy(Treasures.Hourglass, x + 40, y - 20);
        room.AddToy(Playthings.MagicWand, x + 4, y + 2);
        room.AddToy(CuddlyToys.Mouse, x + 76, y + 6);
        room.AddToy(Treasures.Scroll, x + 108, y - 14);
    }

    /// <summary>Adds sweets that bewitch whoever eats them.</summary>
    private static void AddWitchSweets(this Stage room)
    {
        room.AddToy(Foods.Cupcake, 2930, 740).Bewitches(SpecialEffects.minimizing, Sounds.Salon.Shrinking);
        room.AddToy(Foods.Lollipop, 2984, 734).Bewitches(SpecialEffects.floating, Sounds.Salon.Floating);
        room.AddToy(Foods.Cookie, 2898, 730).Bewitches(SpecialEffects.tinting, Sounds.Magic.Surprise, Color.Hex(0x9be04a));
    }

    /// <summary>Adds a cheese that chuckles.</summary>
    public static void AddCheese(this Surface table, float x) => table.AddPotionThing(ThingCheese, Sounds.Witch.Chuckle, x);

    /// <summary>Adds a set of teeth that chatter at a tap.</summary>
    public static void AddTeeth(this Surface shelf, float x) =>
        shelf.AddPotionThing(ThingTeeth, Sounds.Witch.Teeth, x).Tapped.Shakes(degrees: 6, seconds: 0.9f);
}
