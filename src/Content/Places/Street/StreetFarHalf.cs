using Content.Cooking;
using Content.Household;
using Content.Railway;
using static Content.Pictures.Harbour;

namespace Content;

/// <summary>What stands, lies and waits on the pavement from the town house to the harbour.</summary>
internal static class StreetFarHalf
{
    private static readonly Bitten _bitten = new(FishSardine, FishTang);

    public static void AddDancers(this Stage room)
    {
        const float X = StreetFronts.TOWN_HOUSE;

        room.Person(Cast.Cleo, X + 268, 652);
        Toy radio = room.Toy(Icons.Radio, Stuff.Plastic, X + 168, 668, high: 62).Says(Sounds.Switch.Knob);
        radio.Tapped.Plays(Sounds.Music.Radio).Puffs(Puff.Notes, 0, -56);
        room.Toy(Icons.Microphone, Stuff.Metal, X + 112, 674, high: 44).Says(Sounds.Voice.TeenGirl.Whee);
        room.Toy(Icons.RollerSkate, Stuff.Wood, X - 64, 668, high: 50).Says(Sounds.Tap.Spin).Tapped.Hops();
        room.Food(Icons.Lollipop, X - 150, 672, high: 44);
    }

    public static void AddPlaytime(this Stage room)
    {
        const float X = StreetFronts.SCHOOL;

        room.Person(Cast.Theo, X + 440, 660).Holds(Icons.Airplane, Stuff.Plastic, high: 44, Side.Right);
        room.Toy(Icons.Backpack, Stuff.Cloth, X - 216, 660, high: 68).Says(Sounds.Handle.Zip);
        room.Toy(Icons.Pencil, Stuff.Wood, X - 300, 674, high: 44);
        room.Toy(Icons.Notebook, Stuff.Book, X - 262, 674, high: 42);
        room.Toy(Icons.Basketball, Stuff.Ball, X + 200, 672, high: 52).Bouncy();
        room.Toy(Icons.Hamster, Stuff.Plush, X + 280, 668, high: 52).Says(Sounds.Animal.Mouse)
            .Tapped.Hops().Puffs(Puff.Hearts, 0, -50);
    }

    public static void AddTravellers(this Stage room)
    {
        const float X = StreetFronts.METRO;

        room.Person(Cast.Bruno, X + 156, 650).Holds(Icons.Guitar, Stuff.Wood, high: 96);
        room.Toy(Icons.TopHat, Stuff.Cloth, X + 230, 668, high: 46).Tapped.Puffs(Puff.Sparkles, 0, -50);
        foreach (float x in (float[])[264, 292])
            room.Toy(Icons.Coin, Stuff.LightMetal, X + x, 674, high: 26).Says(Sounds.Shop.Coins).Tapped.Spins();

        Suitcases.NewCoral().On(room, X - 120, 664).Inside.Toy(Icons.TeddyBear, Stuff.Plush, high: 54).Doll();
        room.Toy(Icons.Ticket, Stuff.Paper, X - 30, 676, high: 26);
        room.Toy(Icons.CupWithStraw, Stuff.Paper, X + 62, 674, high: 46).Says(Sounds.Food.Slurp).Holds(Drinks.BerryJuice);
    }

    public static void AddQuay(this Stage room)
    {
        const float X = StreetFronts.HARBOUR;

        room.Bench(X - 212, 640).Left.Person(Cast.Skipper).Holds(Toy.LooseFood(Icons.SoftIceCream, high: 60));

        Suitcases.NewBlue().On(room, X + 130, 662).Inside.Toy(Icons.Camera, Stuff.Plastic, high: 42).Says(Sounds.House.Camera);
        Carrier crate = Carrier.Basket("Fish crate", Stuff.Wood, CrateBack, CrateFront, bottom: -12).On(room, X + 268, 668);
        crate.Inside.Food(FishSardine, -16, high: 36).Says(Sounds.Animal.Fish);
        crate.Inside.Food(FishTang, 16, high: 40).Says(Sounds.Animal.Fish);
        room.Toy(ToySailboat, Stuff.Wood, X + 370, 672, high: 84).Says(Sounds.Water.Splash).Tapped.Swings();
        room.Toy(Icons.RingBuoy, Stuff.Plastic, X - 28, 674, high: 56).Tapped.Spins();
        room.Toy(BeachBall, Stuff.Ball, X + 452, 670).Bouncy();
        room.Toy(Icons.Crab, Stuff.Plush, X - 384, 674, high: 44).Says(Sounds.Tap.Rattle)
            .Tapped.Hops(height: 10, sideways: 70, seconds: 0.8f);
        room.Toy(Icons.SpiralShell, Stuff.Stone, X - 330, 676, high: 34).Says(Sounds.Weather.Wind);
    }
}
