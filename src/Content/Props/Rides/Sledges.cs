using static Content.Pictures.Mountain;

namespace Content.Rides;

/// <summary>A hill with a sledge that whizzes down and climbs up again by itself, and a sledge to take along.</summary>
public static class Sledges
{
    /// <summary>It glides on for a while where it is put down, with whoever sits in it.</summary>
    public static readonly ToyKind Sledge = new(SledgeBlueBack, Stuff.Wood)
    {
        Name = "Sledge",
        Powers = toy => toy.Mirrored().Carries(look =>
        {
            Holder seat = look.Seat(14, -76, width: 220);
            look.Put(SledgeBlueFront).Mirrored().Covers(seat);
            return seat;
        }).Bulky().Tagged(SledgeTag).TakesItsRiderAlong(Sounds.Mountain.Gliding),
    };

    /// <summary>Of a place that has room for a sledge.</summary>
    internal static readonly Asset<SocketTag> SledgeTag = SocketTagValues.DefineTag("SLEDGE");

    private const float STEEP = 0.45f; // seconds
    private const float GENTLE = 0.9f; // seconds
    private const float WAITS_BELOW = 2.6f; // seconds
    private const float DIPS = 40; // degrees
    private const float LEVELS = 34; // degrees

    /// <returns>The seat in the sledge.</returns>
    public static Holder AddSledgeHill(this Stage room, float x, float y)
    {
        Piece hill = room.Stand("Sledge hill", x, y, shadow: 400).Layers(SledgeHill);
        hill.TouchArea(-330, -130, 170, 250).Pressed().Sounds(Sounds.Mountain.Splat).Puffs(Toys.Snowmen.Snow, -330, -200);
        hill.Footing(-326, -128); // on its steps

        Piece steep = hill.Thing("Steep part", -200, -262);
        Piece gentle = steep.Thing("Gentle part");
        Piece sledge = gentle.Thing("Sledge");
        // So high up, a child aims with the head of whom it carries.
        Piece bench = sledge.Layers(SledgeRedBack).Thing("Seat", -14, -76);
        Holder seat = new Holder(bench, Board.Box(0, 40, 240, 360), Tags.Sitting).TakesByPivot().Sounding(Sounds.Handle.Sit);
        sledge.Put(SledgeRedFront).Covers(seat);

        Switch below = hill.Switch().Runs(Motions.Slide(gentle, Board.Offset(370, 78), GENTLE, EaseType.EaseInOut))
            .Tilts(gentle, -LEVELS, GENTLE / 2);
        Switch off = hill.Switch().Runs(Motions.Slide(steep, Board.Offset(210, 164), STEEP, EaseType.EaseIn))
            .Tilts(sledge, DIPS, STEEP / 2);
        off.TurnedOn.After(STEEP).TurnsOn(below);
        below.TurnedOn.Puffs(Toys.Snowmen.Snow, 0, -90).After(WAITS_BELOW).TurnsOff(below);
        below.TurnedOff.After(GENTLE).TurnsOff(off);
        sledge.Pressed().TurnsOn(off).Sounds(Sounds.Mountain.Run);
        seat.GivenByFinger.TurnsOn(off).Sounds(Sounds.Mountain.Run);
        return seat;
    }

    /// <summary>A board that glides on like a sledge, with whoever stands on it.</summary>
    public static Toy AddSnowboard(this Stage room, float x, float y)
    {
        Toy board = Toy.Loose(Snowboard, Stuff.Wood).Named("Snowboard").Says(Sounds.Handle.Throw);
        board.Root.AddDeck(0, -16);
        return room.Take(board.TakesItsRiderAlong(Sounds.Mountain.Gliding), x, y);
    }

    /// <summary>A fat ring that boings under whoever sinks into it.</summary>
    public static Holder AddSnowTube(this Stage room, float x, float y)
    {
        Piece tube = room.Stand("Snow tube", x, y, shadow: 96);
        Piece ring = tube.Thing("Ring").Layers(SnowTubeBack);
        Holder seat = ring.Seat(0, -58, width: 190);
        ring.Put(SnowTubeFront);
        ring.Pressed().Sounds(Sounds.Tap.Boing).Hops(height: 46);
        seat.GivenByFinger.Sounds(Sounds.Tap.Boing).Hops(ring, height: 30);
        return seat;
    }
}
