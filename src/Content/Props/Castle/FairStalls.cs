using Content.Cooking;
using Content.Toys;
using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>The stalls of the fair: tickets, sweets and prizes.</summary>
public static class FairStalls
{
    public static readonly ToyKind CrownBalloon = new(BalloonCrown, Stuff.Ball, 0, Sounds.Toy.Squeak)
    {
        Powers = toy => toy.Hangs().FullOfHelium(),
        GrippedAt = new(0, -GRIP),
    };
    public static readonly ToyKind HeartBalloon = CrownBalloon with { Look = BalloonHeart };
    public static readonly ToyKind StarBalloon = CrownBalloon with { Look = BalloonStar };
    public static readonly ToyKind FrogBalloon = CrownBalloon with { Look = BalloonFrog };

    private const float GRIP = 46; // pixels from the end of a balloon's string to where it is tied or held

    private static readonly Bitten _sweets = Bitten.FromAbove(CottonCandyPink, CottonCandyBlue, CandyApple);

    private static readonly Asset<GameObject> _pinkCandy = Toy.FoodTemplate("Cotton candy pink", CottonCandyPink);
    private static readonly Asset<GameObject> _blueCandy = Toy.FoodTemplate("Cotton candy blue", CottonCandyBlue);
    private static readonly Asset<GameObject> _apple = Toy.FoodTemplate("Candy apple", CandyApple);
    private static readonly Asset<GameObject> _sweet = Foods.Candy.Template("Fair's sweet");
    private static readonly Asset<GameObject> _lollipop = Foods.Lollipop.Template("Fair's lollipop");

    /// <returns>The place of whoever sells.</returns>
    public static Holder AddTicketBooth(this Stage room, float x, float y)
    {
        Piece booth = room.Stand("Ticket booth", x, y, shadow: 110).BeyondLamps().Layers(TicketBoothBack);
        Holder seller = booth.StandingPlace(0, -100).EndsAbove(250);
        booth.LampInside(-300);
        Piece front = booth.Thing("Counter").Layers(TicketBoothFront).SnowOnRoof(-122, 122, eavesY: -340, ridgeY: -430);
        front.TouchArea(0, -70, 200, 134).Answers(Sounds.Tap.Wood);
        front.Thing("Roof", 0, -390).TouchArea(0, 0, 200, 110).Pressed().Wobbles(front).Sounds(Sounds.Bell.Shop);
        booth.Thing("Ticket roll", -50, -136).Layers(TicketRoll).Dispenses(FairTickets.Templates).Wobbles().Sounds(Sounds.Vending.Ticket);
        booth.Shelf(-92, 92, -136);
        booth.Sells(0, -136, width: 170, FairTickets.Templates).Hops(seller, height: 20);
        booth.TakesTickets(y: -190).Sounds(Sounds.Bell.Shop).Hops(seller, height: 20);
        return seller;
    }

    /// <returns>The place of whoever sells.</returns>
    public static Holder AddCandyStall(this Stage room, float x, float y)
    {
        Piece stall = room.Stand("Candy stall", x, y, shadow: 180).BeyondLamps().Layers(CandyStandBack);
        stall.Jar(CandyJarRose, -111, _sweet);
        stall.Jar(CandyJarYellow, -58, _lollipop);
        stall.Jar(CandyJarMint, 58, _lollipop);
        stall.Jar(CandyJarLilac, 111, _sweet);
        Holder seller = stall.StandingPlace(0, -116);
        stall.LampInside(-330);

        Piece front = stall.Thing("Counter").Layers(CandyStandFront, CandyStandRoof).SnowCap(-104, -34, -476).SnowCap(34, 104, -476);
        front.TouchArea(0, -67, 356, 132).Answers(Sounds.Tap.Wood);
        front.Thing("Sweet on the roof", 0, -470).TouchArea(0, 0, 240, 130).Pressed().Wobbles(front).Sounds(Sounds.Bell.Shop);
        stall.Refills(-176, -132, _pinkCandy);
        stall.Refills(-132, -132, _blueCandy);
        stall.Refills(0, -132, _apple);
        stall.Sells(0, -132, width: 180, _pinkCandy, _blueCandy, _apple).Hops(seller, height: 20);
        stall.Shelf(-176, 176, -132); // what is put there stands before them
        return seller;
    }

    /// <returns>Its boards from the top.</returns>
    public static Surface[] AddPrizeShelf(this Stage room, float x, float y)
    {
        Piece shelf = room.Stand("Prize shelf", x, y, shadow: 150).BeyondLamps().Layers(PrizeShelfBack);
        shelf.Answers(Sounds.Tap.Wood);
        Surface[] boards = [.. from height in new float[] { -234, -116, -18 } select shelf.Shelf(-130, 130, height)];
        shelf.LampInside(-300);
        shelf.Thing("Roof").Layers(PrizeShelfRoof).SnowCap(-88, -24, -406).SnowCap(24, 88, -406)
            .Pressed().Wobbles().Sounds(Sounds.Bell.Shop).Puffs(Puff.Sparkles, 0, -410);
        return boards;
    }

    /// <summary>A post with three balloons.</summary>
    public static void AddBalloonPost(this Stage room, float x, float y)
    {
        Piece post = room.Stand("Balloon post", x, y, shadow: 48);
        post.Layers(BalloonPost).TouchArea(0, -100, 80, 200).Pressed().Wobbles()
            .Sounds(Sounds.Toy.Inflate).Puffs(Puff.Bubbles, 0, -200);
        post.Tie(-36).Toy(CrownBalloon);
        post.Tie(36).Toy(HeartBalloon);
        post.Tie(0).Toy(StarBalloon);
    }

    private static Holder Tie(this Piece post, float lean) =>
        new(post.Thing("Tie", 0, -214).Turned(lean), Board.Box(0, -GRIP, 70, 100), Tags.Hook);

    private static void Jar(this Piece stall, Picture jar, float x, Asset<GameObject> sweet) =>
        stall.Thing(jar.Value.Name, x, -290).Layers(jar).Dispenses(sweet).Wobbles();
}
