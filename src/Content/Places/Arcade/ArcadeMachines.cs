using Content.Castle;
using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Shops;
using Content.Toys;
using static Content.Pictures.Arcade;

namespace Content;

/// <summary>
/// The machines between the door and the pool table that take coins and give prizes, and the boards for noughts and crosses.
/// </summary>
internal static class ArcadeMachines
{
    private const float WINDOW_X = 108;
    private const float SILL_Y = 300;

    public static void AddArcadeWindowView(this Backdrop scenery) =>
        scenery.AddWindowView(Pictures.Studio.Window, WINDOW_X, SILL_Y).Scaled(0.8f, 0.85f); // to the size of the frame

    public static void AddArcadeMachines(this Stage room)
    {
        room.AddGroup("Window", WINDOW_X, SILL_Y).WithWindowFrame(Window).AddShelf(left: -84, right: 84, y: -2)
            .AddToy(HouseholdThings.MantelpieceClock, 28);
        room.AddCoinMachine(WINDOW_X, 622);
        room.AddBooth();
        room.AddMoleMachine(892, 606);
        room.AddClawMachine(1222, 606);
        room.AddFlipBoard(1574, 190, marks: "xooxxoxoo"); // the marks of the nine fields, row by row
        room.AddRobotBoard(1976, 606);

        // People stand and sit where they hide no coin slot, no prize and no mole.
        room.AddPerson(ArcadePeople.Ferdy, 1030, 758);
        room.AddPerson(ArcadePeople.Dot, 654, 738).Holds(MoleMachines.NewHammer());
        room.AddFurniture("Stool", 402, 676, shadowRadius: 42).Layers(Stool).WobblesWhenPressed(Sounds.Tap.Wood)
            .AddChair(0, -78, width: 110)
            .AddPerson(ArcadePeople.Bibi);
        room.AddThingsOnFloor();
    }

    /// <summary>Adds the booth where prizes are given out for tickets, with a prize on each board of its shelf.</summary>
    private static void AddBooth(this Stage room)
    {
        const float PRIZE_X = 90; // to the left or to the right of the booth's middle

        (Holder keeper, Surface counter, Surface[] boards) = room.AddPrizeBooth(566, 606);
        keeper.AddPerson(ArcadePeople.Barney);

        // As many as there are boards, which go from the top down and from left to right.
        ToyKind[] prizes =
            [ArcadePrizes.Octopus, ArcadePrizes.Whale, ArcadePrizes.Star, ArcadePrizes.Chick, ArcadePrizes.Fox, ArcadePrizes.Unicorn];
        foreach ((int i, ToyKind prize) in prizes.Index())
        {
            bool isLeftBoard = i % 2 == 0;
            boards[i].AddToy(prize, isLeftBoard ? -PRIZE_X : PRIZE_X, height: 66);
        }

        counter.AddToy(TicketRoll, Stuff.Paper, -112).Admits().Tapped.Spins();
        counter.AddToy(Ticket, Stuff.Paper, -56).Admits();
        counter.AddCoin(14);
        counter.AddCoin(66);
        counter.AddToy(Playthings.Trophy, 120);
    }

    private static void AddThingsOnFloor(this Stage room)
    {
        room.AddToy(Playthings.YoYo, 214, 738);
        room.AddToy(Balls.SoccerBall, 318, 738);
        room.AddToy(Foods.Popcorn, 806, 712);
        room.AddToy(Presents.Mouse, 1362, 742);
        room.AddCoin(872, 680);
        room.AddToy(TicketStrip, Stuff.Paper, 900, 744).Admits();
        room.AddToy(Foods.FrenchFries, 950, 712);
        room.AddCoin(1164, 742);
        room.AddToy(Beverages.CupWithStraw, 1180, 682);
        room.AddToy(Foods.Lollipop, 1238, 740);
        room.AddToy(Playthings.MagicWand, 1310, 706);
    }
}
