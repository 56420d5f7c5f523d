using static Content.Pictures.Bathroom;

namespace Content;

/// <summary>The far end: washing machine, the cat in the washing, towels, scales, and the parcel basket.</summary>
internal static class BathroomLaundry
{
    private const int PEGS = 5;
    private const float PEG_EVERY = 104, LINE_REACH = 280, LINE_SAG = 28;

    public static void AddWashingMachine(this Stage room, float x, float y)
    {
        Piece machine = room.Stand("Washing machine", x, y, shadow: 90), body = machine.Thing("Body");
        Piece drum = body.Thing("Drum", 0, -68).Layers(WashingMachineDrum).Unmeasured();
        drum.Put(Icons.Socks, -14, 30).High(42);
        drum.Put(Icons.TShirt, 12, 30).High(38).Turned(20);
        body.Layers(WashingMachineBody, WashingMachineDoorClosed)
            .Pressed().Wobbles().Spins(drum, turns: 3, seconds: 3).Sounds(Sounds.House.WashingMachine)
            .Puffs(Puff.Bubbles, 0, -100);

        Surface top = machine.Shelf(-82, 82, -174);
        top.Toy(TowelFoldedSea, Stuff.Cloth, -40);
        top.Toy(TowelFoldedSun, Stuff.Cloth, 40);
    }

    /// <summary>The teddy has been washed as well.</summary>
    public static void AddDryingLine(this Stage room, float x, float y)
    {
        Piece line = room.Thing("Drying line", x, y).Layers(DryingLine).Answers(Sounds.Tap.Spring);
        Holder[] pegs = [.. Palette.Rainbow.Take(PEGS).Select((colour, index) => line.AddPeg(index, colour))];
        pegs[0].Toy(TowelHangingSea, Stuff.Cloth, high: 84).Hangs();
        pegs[1].Clothing(Clothes.Glove);
        pegs[2].Clothing(Clothes.Shorts);
        pegs[4].Toy(Icons.TeddyBear, Stuff.Plush, high: 70).Doll().Hangs().Says(Sounds.Body.Sneeze)
            .Tapped.Puffs(Puff.Drops, 0, -20);
    }

    public static void AddLaundryBasket(this Stage room, float x, float y)
    {
        Piece basket = room.Stand("Laundry basket", x, y, shadow: 64).Layers(LaundryBasketBack);
        Holder washing = basket.Container(0, -72, width: 116).For(6);
        washing.Toy(Icons.Cat, Stuff.Plush, high: 88).Doll().Says(Sounds.Animal.Cat, Sounds.Animal.Purr).Tapped.Hops(height: 50);
        basket.Put(LaundryBasketFront).Answers(Sounds.Tap.Rustle);

        room.Person(Cast.Tess, x + 164, 716).Holds(TowelFoldedCoral, Stuff.Cloth, side: Side.Right);
        room.Clothing(Clothes.Socks, x - 50, 700);
        room.Clothing(Clothes.MuddyBoots, x + 400, 724);
    }

    public static void AddTowelRail(this Stage room, float x, float y)
    {
        Piece rail = room.Thing("Towel rail", x, y);
        rail.Put(TowelRail).Answers(Sounds.Tap.Metal);
        rail.Hook(-42, -2).Toy(TowelHangingSun, Stuff.Cloth).Hangs();
        rail.Hook(42, -2).Toy(TowelHangingCoral, Stuff.Cloth).Hangs();
    }

    public static void AddScales(this Stage room, float x, float y)
    {
        Piece scales = room.Stand("Scales", x, y, shadow: 60).Layers(Scales), needle = scales.Put(ScalesNeedle, 0, -13);
        scales.Pressed().Wobbles().Swings(needle, degrees: 50).Sounds(Sounds.Tap.Spring);
        Surface top = scales.Shelf(-52, 52, -30).MadeOf(Grounds.Tiles);
        foreach (Moment weighed in (Moment[])[top.Landed, scales.Footing(0, -28).Given])
            weighed.Swings(needle, degrees: 80, seconds: 2).Sounds(Sounds.Tap.Boing);
    }

    public static void AddParcelBasket(this Stage room, float x, float y)
    {
        Piece basket = room.Stand("Parcel basket", x, y, shadow: 94).Layers(ParcelBasketBack);
        Surface bottom = basket.Shelf(-80, 80, -28).MadeOf(Grounds.Carpet);
        Piece front = basket.Put(ParcelBasketFront).TouchArea(0, -8, 180, 44).Answers(Sounds.Tap.Rustle);
        bottom.Landed.Wobbles(front);
        bottom.Toy(Icons.Package, Stuff.Paper, -52, high: 50).Says(Sounds.Tap.Rattle).Tapped.Hops();
    }

    private static Holder AddPeg(this Piece line, int index, Color colour)
    {
        float x = (index - (PEGS - 1) / 2f) * PEG_EVERY, y = Board.Droop(x, LINE_REACH, LINE_SAG);
        Holder hook = line.Hook(x, y + 12);
        line.Put(Peg, x, y).Tinted(colour);
        return hook;
    }
}
