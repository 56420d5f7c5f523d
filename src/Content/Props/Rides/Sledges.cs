using static Content.Pictures.Mountain;

namespace Content.Rides;

/// <summary>
/// Things to slide on in the snow: a hill with a sledge of its own, a sledge and a snowboard to take along, and a bouncy ring.
/// </summary>
public static class Sledges
{
    /// <summary>A sledge that glides on for a while where it is put down, with the person who sits in it.</summary>
    public static readonly ToyKind Sledge = new(SledgeBlueBack, Stuff.Wood)
    {
        Name = "Sledge",
        SetUp = toy =>
        {
            toy.Mirrored().HasInside(AddSledgeSeat).Bulky().FitsInto(SledgeTag);
            toy.TakesItsRiderAlong(Sounds.Mountain.Gliding);
        },
    };

    /// <summary>The tag of a place that has room for a sledge.</summary>
    internal static readonly Asset<SocketTag> SledgeTag = SocketTagValues.DefineTag("SLEDGE");

    // The sledge of the hill goes down a steep part, and then a gentle one.
    private const float STEEP_SECONDS = 0.45f;
    private const float GENTLE_SECONDS = 0.9f;
    private const float SECONDS_AT_FOOT = 2.6f; // before the sledge climbs up again
    private const float STEEP_ANGLE = 40; // degrees that the sledge tips forwards on the steep part
    private const float GENTLE_ANGLE = 6; // degrees that it tips forwards on the gentle part

    /// <summary>
    /// Adds a hill with a sledge. When somebody sits down in the sledge or a finger touches it, it whizzes down, and then climbs up again.
    /// </summary>
    /// <returns>The seat in the sledge.</returns>
    public static Holder AddSledgeHill(this Stage room, float x, float y)
    {
        Piece hill = room.AddFurniture("Sledge hill", x, y, shadowRadius: 400).Layers(SledgeHill);
        hill.TouchArea(-330, -130, width: 170, height: 250).Pressed()
            .Sounds(Sounds.Mountain.SnowSplat).Puffs(Toys.Snowmen.Snow, -330, -200);
        hill.AddFoothold(-326, -128); // on the steps of the hill

        // The sledge is moved along the steep part of the way by one group, and along the gentle part by another inside the first.
        Piece steepPart = hill.AddGroup("Steep part", -200, -262);
        Piece gentlePart = steepPart.AddGroup("Gentle part");
        Piece sledge = gentlePart.AddGroup("Sledge");

        // The zone is taller than that of other seats. The sledge is so high up that a child holds the head of a person over the seat, and
        // not their hips.
        Piece bench = sledge.Layers(SledgeRedBack).AddGroup("Seat", -14, -76);
        Holder seat = new Holder(bench, Board.Box(0, 40, width: 240, height: 360), Tags.Sitting).RequiresExactAim()
            .ReceivesWithSound(Sounds.Handling.Sit);
        sledge.Put(SledgeRedFront).KeepsTouchesFrom(seat);

        // Each switch lets the sledge down one part of the way, and up again when the switch goes off. Both also tilt the sledge, and their
        // angles add up: that of the gentle part turns it back from the steep angle to the gentle one.
        Switch isDownGentlePart = hill.AddSwitch()
            .Runs(Motions.Slide(gentlePart, Board.Offset(370, 78), GENTLE_SECONDS, EaseType.EaseInOut))
            .Tilts(gentlePart, GENTLE_ANGLE - STEEP_ANGLE, GENTLE_SECONDS / 2);
        Switch isDownSteepPart = hill.AddSwitch()
            .Runs(Motions.Slide(steepPart, Board.Offset(210, 164), STEEP_SECONDS, EaseType.EaseIn))
            .Tilts(sledge, STEEP_ANGLE, STEEP_SECONDS / 2);

        // The sledge goes down the steep part, then down the gentle one, and after a wait up again in the opposite order.
        isDownSteepPart.TurnedOn.After(STEEP_SECONDS).TurnsOn(isDownGentlePart);
        isDownGentlePart.TurnedOn.Puffs(Toys.Snowmen.Snow, 0, -90).After(SECONDS_AT_FOOT).TurnsOff(isDownGentlePart);
        isDownGentlePart.TurnedOff.After(GENTLE_SECONDS).TurnsOff(isDownSteepPart);

        sledge.Pressed().TurnsOn(isDownSteepPart).Sounds(Sounds.Mountain.SledgeRun);
        seat.GivenByFinger.TurnsOn(isDownSteepPart).Sounds(Sounds.Mountain.SledgeRun);
        return seat;
    }

    /// <summary>Adds a snowboard, which glides on with the person who stands on it.</summary>
    public static Toy AddSnowboard(this Stage room, float x, float y)
    {
        Toy board = Toy.FromPicture(Snowboard, Stuff.Wood).Named("Snowboard").SoundsWhenTapped(Sounds.Handling.Throw);
        board.Root.AddRiderPlace(0, -16);
        return room.AddToy(board.TakesItsRiderAlong(Sounds.Mountain.Gliding), x, y);
    }

    /// <summary>Adds a thick ring that bounces when somebody sits down in it, or when it is touched.</summary>
    /// <returns>The seat in the ring.</returns>
    public static Holder AddSnowTube(this Stage room, float x, float y)
    {
        Piece tube = room.AddFurniture("Snow tube", x, y, shadowRadius: 96);
        Piece ring = tube.AddGroup("Ring").Layers(SnowTubeBack);
        Holder seat = ring.AddSeat(0, -58, width: 190);
        ring.Put(SnowTubeFront);
        ring.Pressed().Sounds(Sounds.Tap.Boing).Hops(height: 46);
        seat.GivenByFinger.Sounds(Sounds.Tap.Boing).Hops(ring, height: 30);
        return seat;
    }

    /// <summary>Adds the seat of a small sledge, and the sledge's front, which is drawn before the legs of whoever sits there.</summary>
    private static Holder AddSledgeSeat(Piece look)
    {
        Holder seat = look.AddSeat(14, -76, width: 220);
        look.Put(SledgeBlueFront).Mirrored().KeepsTouchesFrom(seat);
        return seat;
    }
}
