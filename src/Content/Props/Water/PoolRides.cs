using Content.Rides;
using static Content.Pictures.Pool;

namespace Content.Water;

/// <summary>What leads into a swimming pool from above, and who watches over it.</summary>
public static class PoolRides
{
    /// <summary>A water slide, by the foot of its tower. It ends some 340 pixels further right, above the water.</summary>
    /// <returns>Its platform.</returns>
    public static Surface AddWaterSlide(this Stage room, float x, float y)
    {
        Piece slide = room.Stand("Water slide", x, y, shadow: 90).Layers(SlideBack);
        Surface platform = slide.Shelf(-84, 20, -262);
        Holder top = slide.AddChute((50, -262), (336, -30));
        slide.Put(SlideFront).Answers(Sounds.Playground.Slide);
        slide.Always().Flickers(slide.Put(SlideWater1), 0.2f, SlideWater1, SlideWater2);
        top.Received.Sounds(Sounds.Water.Splash).Puffs(Puff.Drops);
        return platform;
    }

    /// <summary>A diving board that throws whoever comes down on its tip into the water on the left.</summary>
    /// <returns>Where one waits for one's turn.</returns>
    public static Surface AddDivingBoard(this Stage room, float x, float y)
    {
        const float TIP = -236;
        const float PIVOT = -60;

        Piece stand = room.Stand("Diving board", x, y, shadow: 60).Layers(DivingStand);
        Surface end = stand.Shelf(PIVOT, 96, -170);
        Piece board = stand.Thing("Board", 0, -160);
        Piece atRest = board.Put(DivingBoardRest);
        Piece down = board.Put(DivingBoardDown);
        Piece up = board.Put(DivingBoardUp);
        Switch pressed = board.Switch().Shows(down).Hides(atRest);
        Switch springing = board.Switch().Shows(up).Hides(atRest);
        pressed.TurnedOn.Sounds(Sounds.Playground.Trampoline).After(0.12f).TurnsOff(pressed).TurnsOn(springing)
            .After(0.16f).TurnsOff(springing);

        board.When(board.Shelf(TIP, PIVOT, -10).Throws(upwards: 6.5f, sideways: -2)).TurnsOn(pressed);
        board.TouchArea(-70, 0, 330, 70).Pressed().TurnsOn(pressed);
        return end;
    }

    /// <returns>The lifeguard's seat.</returns>
    public static Holder AddLifeguardChair(this Stage room, float x, float y)
    {
        Piece chair = room.Stand("Lifeguard's chair", x, y, shadow: 80).Layers(LifeguardChairBack).Answers(Sounds.Tap.Wood);
        Holder seat = chair.Chair(0, -194);
        chair.Layers(LifeguardChairFront);
        return seat;
    }

    /// <summary>It hangs round the neck, and is loud.</summary>
    public static Toy NewWhistle() => new Toy("Whistle", Stuff.Plastic, look => look.Put(Whistle, 0, 40).Scaled(0.55f))
        .WornAt(SocketTagValues.CHARACTER_NECK).Says(Sounds.Station.Whistle).UsedWhenGiven();
}
