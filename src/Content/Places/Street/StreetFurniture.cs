using Content.Household;
using static Content.Pictures.Street;

namespace Content;

/// <summary>What stands on the pavement, from the letter box to the fountain.</summary>
internal static class StreetFurniture
{
    private static readonly Asset<SocketTag> _mail = SocketTagValues.DefineTag("MAIL");

    private static readonly Asset<AnimatorController> _splashing = Animating.Define("Fountain", () =>
        new AnimationClip("Splashing") { Loops = true }
            .Sprite("", (0, FountainWater1.Value), (0.16f, FountainWater2.Value), (0.32f, FountainWater1.Value)));

    /// <summary>It gulps the letters that are held to its slot.</summary>
    public static void AddLetterBox(this Stage room, float x, float y)
    {
        Piece box = room.Stand("Letter box", x, y, shadow: 40);
        box.Door(LetterBoxClosed, LetterBoxOpen, sounds: DoorSounds.Lid);
        box.SnowCap(-34, 34, -164);
        Holder slot = box.Bin(0, -96, width: 110, reach: 120).Taking(_mail);
        slot.Given.Hops(box, height: 20).Sounds(Sounds.Bell.Bicycle).Puffs(Puff.Hearts, 0, -60);

        room.Toy(Icons.Envelope, Stuff.Paper, x - 22, y + 44, high: 30).Tagged(_mail);
        room.Toy(Icons.LoveLetter, Stuff.Paper, x + 30, y + 50, high: 32).Tagged(_mail).Tapped.Puffs(Puff.Hearts, 0, -30);
        room.Toy(Icons.Package, Stuff.Paper, 486, 664, high: 54).Tagged(_mail).Says(Sounds.Tap.Rattle);
    }

    public static void AddBench(this Stage room, float x, float y)
    {
        (Holder left, Holder right) = room.Bench(x, y);
        left.Person(Cast.Edith);
        right.Person(Cast.Remy).Holds(Toy.LooseFood(Icons.ShavedIce, high: 56), Side.Right);
    }

    /// <summary>Opened, it makes a puddle and a little rainbow.</summary>
    public static void AddHydrant(this Stage room, float x, float y)
    {
        Piece hydrant = room.Stand("Hydrant", x, y, shadow: 38), water = hydrant.Thing("Water").Unmeasured();
        water.Put(Pictures.Sky.PuddleLarge, 200, 22).Scaled(0.9f);
        water.Put(Pictures.Sky.Rainbow, 170, -40).Scaled(0.22f).Tinted(Color.White.WithAlpha(0.85f));
        Piece jet = water.Put(HydrantJet1, 36, -62);
        hydrant.Toggle(HydrantClosed, HydrantOpen, sound: Sounds.Water.Squirt).Shows(water)
            .Loops(Sounds.Water.Spray, volume: 0.5f)
            .Flickers(jet, secondsEach: 0.12f, HydrantJet1, HydrantJet2).Streams(Puff.Drops, 200, 16, perSecond: 8);
        hydrant.SnowCap(-24, 24, -116);
    }

    /// <summary>It hangs on a real hinge: each touch pushes it, and it swings until it comes to rest.</summary>
    public static void AddShopSign(this Stage room, float x, float y)
    {
        const float PUSH = 1.6f; // newton metre seconds
        const float WIDEST = 50; // degrees

        Piece bracket = room.Thing("Shop sign", x, y).Layers(SignBracket).SnowCap(4, 108, -2)
            .Glowing(0.6f); // or the bracket is lost in the night sky, and the sign floats
        Piece sign = bracket.Thing("Board", 66).Layers(HangingSign);
        Rigidbody2D body = sign.Add<Rigidbody2D>();
        body.AngularDrag = 1.5f;
        Piece weight = sign.Joint("Weight", 0, 64);
        weight.GameObject.Layer = LayerTable.OBJECT_WITH_SELF; // nothing lands on it
        weight.Add<CircleCollider2D>().Radius = 0.2f;
        HingeJoint2D hinge = sign.Add<HingeJoint2D>();
        (hinge.UseLimits, hinge.LowerAngle, hinge.UpperAngle) = (true, -WIDEST, WIDEST);
        bracket.Pressed().Sounds(Sounds.Playground.SwingCreak).Event.WireCall(() => body.AddTorque(PUSH, ForceMode2D.Impulse));
    }

    public static void AddTrafficLight(this Stage room, float x, float y)
    {
        Piece post = room.Stand("Traffic light", x, y).Shadow(28, 4).Glowing(0.6f), lights = post.Put(TrafficLightGreen);
        post.Pressed().Cycles(lights, TrafficLightGreen, TrafficLightYellow, TrafficLightRed).Wobbles()
            .Sounds(Sounds.Switch.Beep);
        post.SnowCap(-30, 30, -344);
    }

    public static void AddNewspaperStand(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Newspaper stand", x, y, shadow: 80).Layers(NewspaperStand).SnowCap(-86, 86, -218);
        stand.Answers(Sounds.House.Page).Shelf(-84, 84, -218).Toy(Icons.Dove, Stuff.Plush, 30, high: 54)
            .Says(Sounds.Animal.Wings).Tapped.Hops(height: 90, seconds: 0.8f);
        room.Toy(Icons.Newspaper, Stuff.Paper, x - 50, y + 44, high: 42);
        room.Toy(Icons.Coin, Stuff.LightMetal, x + 40, y + 50, high: 26).Says(Sounds.Shop.Coins).Tapped.Spins();
    }

    /// <summary>Whoever lifts the lid meets the raccoon.</summary>
    public static void AddBin(this Stage room, float x, float y)
    {
        Piece bin = room.Stand("Bin", x, y, shadow: 38), raccoon = bin.Thing("Raccoon", 8, -88).Unmeasured();
        Switch lid = bin.Door(BinClosed, BinOpen, sounds: DoorSounds.Lid);
        raccoon.Put(Icons.Raccoon).High(62);
        lid.TurnedOn.Flashes(raccoon, seconds: 1.4f).Hops(raccoon, height: 36).Sounds(Sounds.Body.Hiccup);
        bin.Bin(0, -70, width: 100).Given.Wobbles(bin);

        room.Food(Icons.Banana, x - 76, y + 36, high: 36);
        room.Toy(Icons.CannedFood, Stuff.LightMetal, x + 62, y + 26, high: 38);
        room.Toy(Icons.CupWithStraw, Stuff.Paper, x + 6, y + 46, high: 46).Says(Sounds.Food.Slurp).Sipped();
    }

    /// <summary>Things float in its basin. The stone fish turns the water off and on, and a real one leaps.</summary>
    public static void AddFountain(this Stage room, float x, float y)
    {
        Piece fountain = room.Stand("Fountain", x, y, shadow: 160).Layers(FountainBack).SnowCap(-80, 80, -176);
        Piece water = fountain.Put(FountainWater1).Unmeasured();
        Piece leaper = fountain.Put(Icons.TropicalFish, 0, -26).High(40).Unmeasured();
        Switch running = fountain.Switch(isOn: true).Shows(water);
        water.Add<Animator>().Controller = _splashing;
        fountain.Thing("Stone fish", 0, -210).TouchArea(0, 0, 150, 130).Pressed().Flips(running).Sounds(Sounds.Water.Squirt)
            .Puffs(Puff.Drops);

        Holder basin = fountain.Container(0, -42, width: 270).Sounding(Sounds.Water.Splash);
        basin.Toy(Icons.Duck, Stuff.Plastic, -96, high: 52).Mirrored().Says(Sounds.Animal.Duck);
        basin.Toy(Icons.Sailboat, Stuff.Wood, 88, high: 62);
        basin.Given.Puffs(Puff.Drops);
        fountain.Put(FountainFront);
        fountain.Thing("Rim").TouchArea(0, -14, 300, 44).Pressed().Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, 0, -50)
            .Flashes(leaper, seconds: 0.9f).Hops(leaper, height: 170, seconds: 0.9f).Spins(leaper);
    }
}
