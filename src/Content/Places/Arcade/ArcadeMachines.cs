using Content.Cooking;
using Content.Games;
using Content.Shops;
using static Content.Pictures.Arcade;

namespace Content;

/// <summary>What takes coins and gives prizes, between the door and the pool table, and the boards for noughts and crosses.</summary>
internal static class ArcadeMachines
{
    private const float WINDOW = 108, SILL = 300;

    private static readonly Outlook _trees = new(
        (Pictures.Studio.WindowDay, Pictures.Studio.WindowNight), (Pictures.Studio.WindowRain, Pictures.Studio.WindowRainNight),
        (Pictures.Studio.WindowSnow, Pictures.Studio.WindowSnowNight));

    public static void AddArcadeWindowView(this Backdrop scenery) =>
        scenery.WindowView(_trees, WINDOW, SILL).Scaled(0.8f, 0.85f); // as large as the frame

    public static void AddArcadeMachines(this Stage room)
    {
        room.Thing("Window", WINDOW, SILL).Pane(Window).Shelf(-84, 84, -2)
            .Toy(Icons.MantelpieceClock, Stuff.Wood, 28, high: 52).Says(Sounds.Clock.Cuckoo);
        room.AddCoinMachine(108, 622);
        room.AddBooth();
        room.AddMoleMachine(892, 606);
        room.AddClawMachine(1222, 606);
        room.AddFlipBoard(1574, 190, "xooxxoxoo");
        room.AddRobotBoard(1976, 606);

        // Here they hide no slot, no tray and no mole.
        room.Person(ArcadePeople.Ferdy, 1030, 758);
        room.Person(ArcadePeople.Dot, 654, 738).Holds(MoleMachines.NewHammer());
        room.Stand("Stool", 402, 676, shadow: 42).Layers(Stool).Answers(Sounds.Tap.Wood).Seat(0, -78, width: 110)
            .Person(ArcadePeople.Bibi);
        room.AddTreats();
    }

    private static void AddBooth(this Stage room)
    {
        (Holder keeper, Surface counter, Surface[] boards) = room.AddPrizeBooth(566, 606);
        keeper.Person(ArcadePeople.Barney);
        (Picture, SoundAsset)[] prizes =
        [
            (PlushOctopus, Sounds.Water.Bubbles), (PlushWhale, Sounds.Water.Splash), (PlushStar, Sounds.Magic.Sparkle),
            (PlushChick, Sounds.Animal.Chick), (PlushFox, Sounds.Animal.Puppy), (PlushUnicorn, Sounds.Animal.Horse),
        ];
        foreach ((int i, (Picture look, SoundAsset voice)) in prizes.Index())
            boards[i].Toy(look, Stuff.Plush, i % 2 == 0 ? -90 : 90, high: 66).Doll().Says(voice).Tapped.Hops(height: 20);

        counter.Toy(TicketRoll, Stuff.Paper, -112).Tapped.Spins();
        counter.Toy(Ticket, Stuff.Paper, -56);
        counter.Coin(14);
        counter.Coin(66);
        counter.Toy(Icons.Trophy, Stuff.Metal, 120, high: 62).Says(Sounds.Play.Trumpet).Tapped.Puffs(Puff.Confetti, 0, -50);
    }

    private static void AddTreats(this Stage room)
    {
        room.Toy(Icons.YoYo, Stuff.Plastic, 214, 738, high: 44).Says(Sounds.Tap.Spin).Tapped.Spins();
        room.Toy(Icons.SoccerBall, Stuff.Ball, 318, 738, high: 54).Bouncy();
        room.Food(Icons.Popcorn, 806, 712, high: 62);
        room.Toy(Icons.WrappedGift, Stuff.Paper, 1404, 742, high: 62).Lodges(Icons.MouseFace, Sounds.Animal.Mouse);
        room.Coin(872, 680);
        room.Toy(TicketStrip, Stuff.Paper, 900, 744);
        room.Food(Icons.FrenchFries, 950, 712, high: 56);
        room.Coin(1164, 742);
        room.Toy(Icons.CupWithStraw, Stuff.Paper, 1180, 682, high: 58).Holds(Drinks.Lemonade);
        room.Food(Icons.Lollipop, 1238, 740, high: 58);
        room.Toy(Icons.MagicWand, Stuff.Wood, 1318, 706, high: 60).Says(Sounds.Magic.Sparkle).Tapped.Puffs(Puff.Sparkles, 0, -50);
    }
}
