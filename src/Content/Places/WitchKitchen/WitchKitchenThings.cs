using Content.Beauty;
using Content.Fairies;
using static Content.Pictures.WitchKitchen;
using static Framework.Extensions.SpecialSeeds.SpecialEffects;

namespace Content;

/// <summary>What lies about. Six of these things are in the recipes; all of them splash in the cauldron.</summary>
internal static class WitchKitchenThings
{
    public static void AddWitchThings(this Stage room)
    {
        room.PotionThing(ThingDrop, Sounds.Water.Drip, 800, 738);
        room.PotionThing(ThingMushroom, Sounds.Tap.Pop, 900, 742);
        room.PotionThing(ThingEyes, Sounds.Tap.Boing, 1010, 736);
        room.PotionThing(ThingLeaves, Sounds.Tap.Rustle, 1120, 742);
        room.PotionThing(ThingGlove, Sounds.Body.Clap, 1410, 738);
        room.PotionThing(ThingJuice, Sounds.Food.Slurp, 1520, 742);

        room.PotionThing(ThingSlime, Sounds.Tap.Jiggle, 210, 742);
        room.PotionThing(ThingPants, Sounds.Voice.Boy.Giggle, 620, 742);
        room.PotionThing(ThingSock, Sounds.Body.Toot, 1620, 738);
        room.PotionThing(ThingChicken, Sounds.Animal.Hen, 1850, 742);
        room.PotionThing(ThingBurp, Sounds.Witch.Burp, 1960, 736);
        room.PotionThing(ThingNoodles, Sounds.Food.Slurp, 2360, 738);
        room.PotionThing(ThingOnion, Sounds.Body.Sneeze, 3190, 738);

        room.Toy(Broom, Stuff.Wood, 4036, 650).Says(Sounds.Witch.Broom).Tapped.Swings(degrees: 8);

        room.Scatter(
        [
            (Icons.OldKey, Stuff.Metal, 44, Sounds.Tap.Metal, 486, 736),
            (Icons.Frog, Stuff.Plush, 42, Sounds.Animal.Frog, 720, 736),
            (Icons.Feather, Stuff.Cloth, 44, Sounds.Tap.Rustle, 2096, 736),
            (Icons.MagicWand, Stuff.Wood, 50, Sounds.Magic.Sparkle, 3580, 736),
            (Icons.Spider, Stuff.Plush, 40, Sounds.Toy.Squeak, 3668, 736),
            (Icons.HourglassDone, Stuff.Glass, 56, Sounds.Tap.Glass, 3750, 736),
            (Icons.Mouse, Stuff.Plush, 40, Sounds.Animal.Mouse, 3830, 736),
            (Icons.Scroll, Stuff.Paper, 48, Sounds.House.Page, 3910, 736),
            (Icons.GemStone, Stuff.Glass, 40, Sounds.Magic.Sparkle, 3990, 736),
            (Icons.Bell, Stuff.Metal, 46, Sounds.Bell.Hand, 4070, 736),
            (Icons.Teapot, Stuff.China, 50, Sounds.Tap.Glass, 4160, 736),
            (Icons.FourLeafClover, Stuff.Plant, 44, Sounds.Magic.Success, 4330, 736),
        ]);

        room.Food(Icons.Carrot, 2550, 738, high: 44);
        room.Food(Icons.Tomato, 2660, 738, high: 38);
        room.AddWitchSweets();
    }

    /// <summary>They look harmless.</summary>
    private static void AddWitchSweets(this Stage room)
    {
        room.Food(Icons.Cupcake, 2920, 738, high: 44).Bewitches(minimizing, Sounds.Salon.Shrink);
        room.Food(Icons.Lollipop, 3310, 738, high: 54).Bewitches(floating, Sounds.Salon.Fly);
        room.Food(Icons.Cookie, 4410, 738, high: 38).Bewitches(tinting, Sounds.Magic.Surprise, Color.Hex(0x9be04a));
    }

    /// <summary>It wears sunglasses.</summary>
    public static void Cheese(this Surface table, float x) => table.PotionThing(ThingCheese, Sounds.Witch.Chuckle, x);

    /// <summary>They chatter away over the table.</summary>
    public static void Teeth(this Surface shelf, float x) =>
        shelf.PotionThing(ThingTeeth, Sounds.Witch.Teeth, x).Tapped.Shakes(degrees: 6, seconds: 0.9f);
}
