namespace Content;

/// <summary>A basket, a tray or a bag: a toy that takes along what is put in it.</summary>
public sealed record Carrier(Toy Toy, Holder Inside)
{
    private const float REACH_ABOVE = 60; // a zone that the toy covered wholly would notice nothing
    private const float REACH_BELOW = 30; // at least, for what is let go over the front
    private const float INNER_WIDTH = 0.85f;

    private static readonly DoorSounds _softBag = new(Sounds.Tap.Rustle, Sounds.Handle.Zip);

    /// <param name="bottom">The y, from its pivot, at which things stand in it.</param>
    /// <param name="front">None for a plate or a board.</param>
    public static Carrier Basket(string name, Stuff stuff, Picture back, Picture? front, float bottom, int capacity = 4) =>
        Make(name, stuff, look => Fill(look, back, front, bottom, capacity));

    /// <summary>A small wooden crate, as for fruit.</summary>
    public static Carrier Crate(string name) =>
        Basket(name, Stuff.Wood, Pictures.Shop.CrateBack, Pictures.Shop.CrateFront, bottom: -8);

    /// <summary>What it carries feels the sockets that it is held over; it must be tagged for those itself.</summary>
    public static Carrier Tray(string name, Stuff stuff, Picture back, Picture? front, float bottom, int capacity = 4)
    {
        Carrier tray = Basket(name, stuff, back, front, bottom, capacity);
        tray.Inside.Add<SocketEventTransmiter>();
        return tray;
    }

    /// <summary>It starts open; a tap shuts it over its contents. Long things stand upright in it.</summary>
    public static Carrier Bag(
        string name, Stuff stuff, Picture closed, Picture back, Picture front, float bottom, int capacity = 3)
    {
        Piece open = null!;
        Carrier carrier = Make(name, stuff, look => Fill(open = look.Thing("Open"), back, front, bottom, capacity));
        Bag bag = carrier.Toy.Root.Add<Bag>();
        (bag.lidOpen, bag.lidClosed) = (open.GameObject, carrier.Toy.Look.Put(closed).Hidden().GameObject);
        DoorSounds sounds = stuff == Stuff.Cloth || stuff == Stuff.Paper ? _softBag : DoorSounds.Lid;
        (bag.openSound, bag.closeSound, bag.fullAudio) = (sounds.Open, sounds.Close, Sounds.Handle.Full);
        (bag.forceVerticalItems, bag.shrinkFactor) = (Framework.Extensions.Bag.ForceVerticalItem.Dynamic, 1);
        return carrier;
    }

    /// <summary>Stands it on the floor or a surface, or puts it in a socket.</summary>
    public Carrier On(ToyHolder home, float x = 0, float y = 0)
    {
        home.Take(Toy, x, y);
        return this;
    }

    private static Carrier Make(string name, Stuff stuff, Func<Piece, Holder> layOut)
    {
        Holder inside = null!;
        var toy = new Toy(name, stuff, look => inside = layOut(look));
        return new Carrier(toy.Untagged(SocketTagValues.CONTAINER_BAG), inside);
    }

    private static Holder Fill(Piece look, Picture back, Picture? front, float bottom, int capacity)
    {
        Rect drawn = (front ?? back).DrawnArea;
        float rim = Board.Pixels(MathF.Max(drawn.Max.Y, back.DrawnArea.Max.Y));
        Holder inside = look.Layers(back).Container(Board.Pixels(drawn.Center.X), bottom, Board.Pixels(drawn.Width) * INNER_WIDTH,
            reach: rim + bottom + REACH_ABOVE, below: MathF.Max(REACH_BELOW, -bottom));
        if (front is not null) look.Put(front);
        return inside.Taking(SocketTagValues.CONTAINER_BAG).For(capacity);
    }
}
