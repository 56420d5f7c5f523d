using Content.Pirates;
using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Pictures.PirateBay;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;
using Deck = Content.Pictures.ShipDeck;
using Shore = Content.Pictures.Harbour;

namespace Content;

/// <summary>Those who sail the flying ship, and all that lies about on its deck and around it.</summary>
public static class BayCrew
{
    public static readonly CastMember Captain =
        new("Captain Coral", Woman, Cocoa, Straight, Pink, PirateTrousers, PirateShirt.In(0xfffaf0), RainBoots, PirateHat) { Mood = Laugh };
    public static readonly CastMember Mate =
        new("First mate", Man, Honey, Wreath, Teal, PirateTrousers.In(0x7a4a9e), Tee.In(0xffc94d), Sandals)
        { Beard = BeardStyle.Beard, Mood = Laugh };
    public static readonly CastMember Diver =
        new("Plank diver", Boy, Honey, Spikes, Teal, Shorts.In(0x3f8fe0), Tee.In(0xffc94d), Sandals) { Mood = Wonder };
    public static readonly CastMember Rower =
        new("Rower", TeenGirl, Espresso, Plaits, Teal, Shorts.In(0x5c6fb5), Tee.In(0xff9a6e), Sandals) { Mood = Laugh };
    public static readonly CastMember CabinBaby = new("Cabin baby", BabyGirl, Peach, Fountain, Teal, StripedSuit.In(0xf8564f)) { Mood = Laugh };
    public static readonly CastMember Castaway =
        new("Castaway", Girl, Porcelain, Waves, Teal, Dress.In(0x57b86a), Sunglasses) { Mood = Laugh };

    // Deck and water count from their own left ends; the deck from the middle of the ship.
    internal static void AddCrew(this Stage room, FlyingShip ship)
    {
        Surface deck = ship.Deck;
        deck.Person(Captain, -264);
        deck.Person(Diver, -640);
        deck.Person(Mate, -40).Carries(CabinBaby);
        deck.Toy(Icons.Telescope, Stuff.Metal, -110, high: 62).Says(Sounds.Ui.Swipe).Tapped.Swings();
        deck.Toy(Icons.Accordion, Stuff.Plastic, -350, high: 46).Says(Sounds.Play.Accordion).Tapped.Puffs(Puff.Notes, 0, -40);
        deck.Food(Icons.Pineapple, -196, high: 60);
        deck.Toy(Icons.TeddyBear, Stuff.Plush, 30, high: 62).Doll().Tapped.Hops(height: 20);
        deck.Toy(Deck.Spyglass, Stuff.Metal, 352).Tapped.Spins();
        deck.Toy(Deck.BottleRed, Stuff.Glass, -386, high: 56).Tapped.Swings();
        deck.Clothing(PirateHats.Captain, -150);
        room.AddConfettiCannon(PirateBay.SHIP + 420, PirateBay.DECK + 3);
        room.AddParrot(PirateBay.SHIP - 500, PirateBay.DECK - 238);
        room.AddFaceInPorthole("Porthole", Icons.CatFace, Sounds.Animal.Cat, -442, PirateBay.DECK - 118);
        foreach ((string name, Picture face, SoundAsset voice, float x) in (ReadOnlySpan<(string, Picture, SoundAsset, float)>)
            [
                ("First porthole", Icons.Octopus, Sounds.Water.Bubbles, -604), ("Second porthole", Icons.MonkeyFace, Sounds.Isle.Monkey, -490),
                ("Third porthole", Icons.Frog, Sounds.Animal.Frog, 391), ("Fourth porthole", Icons.Ghost, Sounds.Ghost.Giggle, 505),
            ])
            room.AddFaceInPorthole(name, face, voice, x, PirateBay.WATERLINE - 50);
    }

    internal static void AddWhatFloats(this Surface water)
    {
        water.Toy(Shore.ToySailboat, Stuff.Wood, 850).Shadowless();
        water.Toy(Icons.RingBuoy, Stuff.Plastic, 1340, high: 84).Shadowless();
        water.Toy(Shore.BeachBall, Stuff.Ball, 2090).Bouncy().Shadowless();
        water.Toy(Shore.Turtle, Stuff.Plush, 1780).Shadowless().Says(Sounds.Water.Squirt);
        water.Toy(Icons.Anchor, Stuff.Heavy, 1060, high: 60).Shadowless();
        water.Toy(Icons.Duck, Stuff.Plastic, 2260, high: 60).Shadowless().Says(Sounds.Toy.Squeak);
        water.Toy(Shore.BottleLetter, Stuff.Glass, 720, high: 80).Shadowless();
    }

    internal static void AddSandbank(this Stage room)
    {
        room.Thing("Sandbank", 2664, 706).AtDepth(PirateBay.WATERLINE + 2).Put(Islet).Scaled(1.5f);
        Piece palm = room.Stand("Palm", 2700, 668, shadow: 30), monkey = palm.Thing("Monkey", -24, -330);
        monkey.Put(Icons.Monkey).High(84);
        palm.Layers(PalmSmall).SnowCovers(PalmSmallSnow);
        palm.TouchArea(20, -330, 250, 170).Pressed().Wobbles().Sounds(Sounds.Tap.Rustle).Puffs(Puff.Leaves, 0, -340)
            .Peeks(monkey, -90, -30);

        room.Stand("Lounger", 2800, 716, shadow: 130).Layers(Pictures.Garden.SunLounger).Answers(Sounds.Tap.Spring)
            .Seat(-30, -74, width: 240).Person(Castaway);
        room.Toy(Icons.Turtle, Stuff.Plush, 2500, 722, high: 44).Says(Sounds.Water.Squirt).Tapped.Hops(height: 10, sideways: 40, seconds: 1.4f);
        room.Food(Icons.Coconut, 2545, 746, high: 36);
        room.Food(Icons.Coconut, 2650, 750, high: 36);
        room.Toy(CoconutDrink, Stuff.Glass, 2690, 742, high: 60).Says(Sounds.Food.Slurp);
        room.Food(Sandwich, 2466, 744);
        room.Food(Sandwich, 2740, 752);
        room.Toy(Icons.Crab, Stuff.Plastic, 2590, 752, high: 40).Tapped.Hops(height: 6, sideways: 60, seconds: 0.9f);
        room.Toy(Shore.StarfishCoral, Stuff.Plush, 2860, 750, high: 46).Tapped.Spins();
        room.Toy(Shore.ShellSpiral, Stuff.Stone, 2780, 754, high: 36).Says(Sounds.Water.Bubbles);
        room.Toy(Icons.Lobster, Stuff.Plastic, 2520, 752, high: 44).Tapped.Hops(height: 12);
        room.Food(Icons.Mango, 2624, 736, high: 36);
        room.Toy(Icons.ThongSandal, Stuff.Plastic, 2700, 756, high: 30).Tapped.Hops(height: 16);
        room.Toy(Icons.SoccerBall, Stuff.Ball, 2826, 748, high: 44).Bouncy();
        room.Toy(Icons.Scroll, Stuff.Paper, 2560, 700, high: 48).Says(Sounds.House.Page);
        room.Toy(Icons.Umbrella, Stuff.Cloth, 2840, 700, high: 76).Tapped.Spins();
    }

    private static void AddConfettiCannon(this Stage room, float x, float y)
    {
        Piece cannon = room.Stand("Confetti cannon", x, y).Layers(CannonCarriage), barrel = cannon.Thing("Barrel", -6, -74).Layers(CannonBarrel);
        Piece bang = cannon.Thing("Bang", 74, -124);
        cannon.TouchArea(0, -70, 190, 150).Pressed().Hops(barrel, height: -8, sideways: -22, seconds: 0.5f)
            .Sounds(Sounds.Bay.Pop).Puffs(Puff.Confetti, 84, -130).FlashesThrough(bang, 0.18f, Confetti1, Confetti2, Confetti3);
    }

    private static void AddParrot(this Stage room, float x, float y)
    {
        Piece parrot = room.Stand("Parrot", x, y).AtDepth(PirateBay.DECK + 1), bird = parrot.Put(ParrotTeal1).Scaled(0.8f);
        parrot.Pressed().Cycles(bird, ParrotTeal2, ParrotTeal3, ParrotTeal1).Sounds(Sounds.Bay.Parrot).Hops(height: 24);
    }

    // Somebody else looks out of each.
    private static void AddFaceInPorthole(this Stage room, string name, Picture look, SoundAsset voice, float x, float y)
    {
        Piece porthole = room.Stand(name, PirateBay.SHIP + x, y).AtDepth(PirateBay.DECK + 1), face = porthole.Thing("Face");
        face.Put(look, 0, 2).High(44);
        porthole.TouchArea(0, -20, 80, 80).Pressed().Flashes(face, 1.4f).Wobbles(face).Sounds(voice);
    }
}
