using Content.Rides;
using static Content.Pictures.Pool;

namespace Content.Water;

/// <summary>What stands at the edge of a swimming pool: a water slide, a diving board, and the lifeguard's chair with a whistle.</summary>
public static class PoolRides
{
    /// <summary>
    /// Adds a water slide. The position is that of the foot of its tower. The slide ends 336 pixels further right, above the water.
    /// </summary>
    /// <returns>The platform of the tower.</returns>
    public static Surface AddWaterSlide(this Stage room, float x, float y)
    {
        const float PLATFORM_Y = -262;

        Piece slide = room.AddFurniture("Water slide", x, y, shadowRadius: 90).Layers(SlideBack);
        Surface platform = slide.AddShelf(left: -84, right: 20, PLATFORM_Y);
        Holder top = slide.AddChute(top: (50, PLATFORM_Y), foot: (336, -30));
        slide.Put(SlideFront).WobblesWhenPressed(Sounds.Playground.Slide);
        slide.Always().Animates(slide.Put(SlideWater1), secondsEach: 0.2f, SlideWater1, SlideWater2);
        top.Received.Sounds(Sounds.Water.Splash).Puffs(Puff.Drops);
        return platform;
    }

    /// <summary>Adds a diving board. It throws people and things that land on its tip into the water on the left.</summary>
    /// <returns>The firm end of the board, where people wait for their turn.</returns>
    public static Surface AddDivingBoard(this Stage room, float x, float y)
    {
        const float TIP_X = -236;
        const float PIVOT_X = -60; // the board is firm to the right of this

        Piece stand = room.AddFurniture("Diving board", x, y, shadowRadius: 60).Layers(DivingStand);
        Surface firmEnd = stand.AddShelf(PIVOT_X, right: 96, y: -170);
        Piece board = stand.AddGroup("Board", 0, -160);
        Piece atRest = board.Put(DivingBoardRest);
        Piece down = board.Put(DivingBoardDown);
        Piece up = board.Put(DivingBoardUp);

        // The tip is pressed down for a moment, then springs up, and then is at rest again.
        Switch pressedDown = board.AddSwitch().Shows(down).Hides(atRest);
        Switch springingUp = board.AddSwitch().Shows(up).Hides(atRest);
        Moment isReleased = pressedDown.TurnedOn.Sounds(Sounds.Playground.Trampoline).After(seconds: 0.12f);
        isReleased.TurnsOff(pressedDown).TurnsOn(springingUp).After(seconds: 0.16f).TurnsOff(springingUp);

        Surface springyEnd = board.AddShelf(TIP_X, PIVOT_X, -10);
        FrameworkEvent thrown = springyEnd.Throws(upwards: 6.5f, sideways: -2); // units a second
        board.When(thrown).TurnsOn(pressedDown);
        board.TouchArea(-70, 0, width: 330, height: 70).Pressed().TurnsOn(pressedDown);
        return firmEnd;
    }

    /// <returns>The lifeguard's seat.</returns>
    public static Holder AddLifeguardChair(this Stage room, float x, float y)
    {
        Piece chair = room.AddFurniture("Lifeguard's chair", x, y, shadowRadius: 80).Layers(LifeguardChairBack)
            .WobblesWhenPressed(Sounds.Tap.Wood);
        Holder seat = chair.AddChair(0, -194);
        chair.Layers(LifeguardChairFront);
        return seat;
    }

    /// <summary>Makes a whistle that is worn around the neck, and whistles when somebody gets it or a finger taps it.</summary>
    public static Toy NewWhistle() => new Toy("Whistle", Stuff.Plastic, look => look.Put(Whistle, 0, 40).Scaled(0.55f))
        .WornAt(SocketTagValues.CHARACTER_NECK).SoundsWhenTapped(Sounds.Station.Whistle).UsedWhenGiven();
}
