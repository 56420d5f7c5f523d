using Content.Cooking;
using Content.Toys;
using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>The stalls of the fair: a ticket booth, a candy stall, a shelf for prizes, and a post with balloons.</summary>
public static class FairStalls
{
    private const float STRING_LENGTH = 46; // pixels from the end of a balloon's string up to where a post or a hand holds the string

    public static readonly ToyKind CrownBalloon = new(BalloonCrown, Stuff.Ball, Height: 0, Sounds.Toy.Squeak)
    {
        SetUp = toy => toy.HangsOnHooks().FullOfHelium(),
        GrippedAt = new(0, -STRING_LENGTH),
    };
    public static readonly ToyKind HeartBalloon = CrownBalloon with { Look = BalloonHeart };
    public static readonly ToyKind StarBalloon = CrownBalloon with { Look = BalloonStar };
    public static readonly ToyKind FrogBalloon = CrownBalloon with { Look = BalloonFrog };

    private static readonly Asset<GameObject> _pinkCandy = Toy.FoodTemplate("Cotton candy pink", CottonCandyPink);
    private static readonly Asset<GameObject> _blueCandy = Toy.FoodTemplate("Cotton candy blue", CottonCandyBlue);
    private static readonly Asset<GameObject> _candyApple = Toy.FoodTemplate("Candy apple", CandyApple);
    private static readonly Asset<GameObject> _sweet = Foods.Candy.Template("Fair's sweet");
    private static readonly Asset<GameObject> _lollipop = Foods.Lollipop.Template("Fair's lollipop");

    /// <summary>Adds a booth that gives tickets, and takes them back. The position is the middle of its foot.</summary>
    /// <returns>The place of the seller.</returns>
    public static Holder AddTicketBooth(this Stage room, float x, float y)
    {
        const float COUNTER_Y = -136;

        Piece booth = room.AddFurniture("Ticket booth", x, y, shadowRadius: 110).IgnoredByLamps().Layers(TicketBoothBack);
        Holder seller = booth.AddStandingPlace(0, -100).HidesAbove(250);
        booth.AddLampInside(-300);
        Piece front = booth.AddGroup("Counter").Layers(TicketBoothFront).AddSnowOnRoof(left: -122, right: 122, eavesY: -340, ridgeY: -430);
        front.TouchArea(0, -70, width: 200, height: 134).WobblesWhenPressed(Sounds.Tap.Wood);
        front.AddGroup("Roof", 0, -390).TouchArea(0, 0, width: 200, height: 110).Pressed().Wobbles(front).Sounds(Sounds.Bell.Shop);
        booth.AddGroup("Ticket roll", -50, COUNTER_Y).Layers(TicketRoll)
            .Dispenses(FairTickets.Templates).Wobbles().Sounds(Sounds.Vending.Ticket);
        booth.AddShelf(left: -92, right: 92, COUNTER_Y);
        booth.Sells(0, COUNTER_Y, width: 170, FairTickets.Templates).Hops(seller, height: 20);
        booth.TakesTickets(y: -190).Sounds(Sounds.Bell.Shop).Hops(seller, height: 20);
        return seller;
    }

    /// <summary>Adds a stall with jars of sweets, cotton candy and candy apples. The position is the middle of its foot.</summary>
    /// <returns>The place of the seller.</returns>
    public static Holder AddCandyStall(this Stage room, float x, float y)
    {
        const float COUNTER_Y = -132;

        Piece stall = room.AddFurniture("Candy stall", x, y, shadowRadius: 180).IgnoredByLamps().Layers(CandyStandBack);
        stall.AddJar(CandyJarRose, -111, _sweet);
        stall.AddJar(CandyJarYellow, -58, _lollipop);
        stall.AddJar(CandyJarMint, 58, _lollipop);
        stall.AddJar(CandyJarLilac, 111, _sweet);
        Holder seller = stall.AddStandingPlace(0, -116);
        stall.AddLampInside(-330);

        Piece front = stall.AddGroup("Counter").Layers(CandyStandFront, CandyStandRoof)
            .AddSnowOnEdge(left: -104, right: -34, y: -476)
            .AddSnowOnEdge(left: 34, right: 104, y: -476);
        front.TouchArea(0, -67, width: 356, height: 132).WobblesWhenPressed(Sounds.Tap.Wood);
        front.AddGroup("Sweet on the roof", 0, -470).TouchArea(0, 0, width: 240, height: 130)
            .Pressed().Wobbles(front).Sounds(Sounds.Bell.Shop);
        stall.AddRefillingSpot(-176, COUNTER_Y, _pinkCandy);
        stall.AddRefillingSpot(-132, COUNTER_Y, _blueCandy);
        stall.AddRefillingSpot(0, COUNTER_Y, _candyApple);
        stall.Sells(0, COUNTER_Y, width: 180, _pinkCandy, _blueCandy, _candyApple).Hops(seller, height: 20);
        stall.AddShelf(left: -176, right: 176, COUNTER_Y); // last, so that what a child puts there stands in front of the sweets
        return seller;
    }

    /// <summary>Adds a shelf with three boards. The position is the middle of its foot.</summary>
    /// <returns>The boards of the shelf, from the top.</returns>
    public static Surface[] AddPrizeShelf(this Stage room, float x, float y)
    {
        Piece shelf = room.AddFurniture("Prize shelf", x, y, shadowRadius: 150).IgnoredByLamps().Layers(PrizeShelfBack);
        shelf.WobblesWhenPressed(Sounds.Tap.Wood);
        Surface[] boards = [AddBoard(y: -234), AddBoard(y: -116), AddBoard(y: -18)];
        shelf.AddLampInside(-300);
        shelf.AddGroup("Roof").Layers(PrizeShelfRoof)
            .AddSnowOnEdge(left: -88, right: -24, y: -406)
            .AddSnowOnEdge(left: 24, right: 88, y: -406)
            .Pressed().Wobbles().Sounds(Sounds.Bell.Shop).Puffs(Puff.Sparkles, 0, -410);
        return boards;

        Surface AddBoard(float y) => shelf.AddShelf(left: -130, right: 130, y);
    }

    /// <summary>Adds a post to which three balloons are tied.</summary>
    public static void AddBalloonPost(this Stage room, float x, float y)
    {
        Piece post = room.AddFurniture("Balloon post", x, y, shadowRadius: 48);
        post.Layers(BalloonPost).TouchArea(0, -100, width: 80, height: 200).Pressed().Wobbles()
            .Sounds(Sounds.Toy.Inflate).Puffs(Puff.Bubbles, 0, -200);
        post.AddTie(leaning: -36).AddToy(CrownBalloon);
        post.AddTie(leaning: 36).AddToy(HeartBalloon);
        post.AddTie(leaning: 0).AddToy(StarBalloon);
    }

    /// <summary>Adds a spot at the top of the post, to which a balloon is tied.</summary>
    /// <param name="leaning">The angle of the string, in degrees to the right.</param>
    private static Holder AddTie(this Piece post, float leaning) =>
        new(post.AddGroup("Tie", 0, -214).Turned(leaning), Board.Box(0, -STRING_LENGTH, width: 70, height: 100), Tags.Hook);

    /// <summary>Adds a jar, which gives the child a sweet at each touch.</summary>
    private static void AddJar(this Piece stall, Picture look, float x, Asset<GameObject> sweet) =>
        stall.AddGroup(look.Value.Name, x, -290).Layers(look).Dispenses(sweet).Wobbles();
}
