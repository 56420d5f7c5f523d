using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>A big wheel with five gondolas, which always hang upright. The button beside it starts and stops it.</summary>
public static class FerrisWheels
{
    private const float HUB_Y = -372; // pixels from the foot of the stand
    private const float RADIUS = 187; // pixels from the hub to the axles of the gondolas
    private const float TURN_SECONDS = 15; // for one whole turn

    /// <param name="button">Where the post with the button stands.</param>
    /// <returns>The seats in the gondolas, clockwise from the top.</returns>
    public static Holder[] AddFerrisWheel(this Stage room, float x, float y, (float X, float Y) button)
    {
        Piece stand = room.AddFurniture("Ferris wheel", x, y, shadowRadius: 200).IgnoredByLamps().Glowing(amount: 0.4f).Layers(FerrisStand);
        Piece wheel = stand.AddGroup("Wheel", 0, HUB_Y).Layers(FerrisWheel).LitAtNight(FerrisLights);
        Switch turning = room.AddControls(button.X, button.Y, wheel);

        // A touch on the hub does the same as the button.
        stand.TouchArea(0, HUB_Y, width: 90, height: 90).Pressed().Sounds(Sounds.Tap.Spin).Flips(turning);

        (Picture Back, Picture Front)[] looks =
        [
            (GondolaRoseBack, GondolaRoseFront), (GondolaYellowBack, GondolaYellowFront), (GondolaMintBack, GondolaMintFront),
            (GondolaBlueBack, GondolaBlueFront), (GondolaLilacBack, GondolaLilacFront),
        ];
        var seats = new Holder[looks.Length];
        for (int i = 0; i < looks.Length; i++)
        {
            float angle = i * MathF.Tau / looks.Length;
            seats[i] = wheel.AddGondola(angle, looks[i].Back, looks[i].Front, turning);
        }
        return seats;
    }

    /// <summary>Adds the button. The post below it takes tickets, each of which starts a wheel that stands.</summary>
    /// <returns>A switch that is on while the wheel turns.</returns>
    private static Switch AddControls(this Stage room, float x, float y, Piece wheel)
    {
        Piece post = room.AddFurniture("Ferris wheel's button", x, y, shadowRadius: 58).Layers(RidePost);
        Moment pressed = post.AddButton(WheelButton, WheelButtonPressed, 0, -124).Sounds(Sounds.Switch.Button);
        Piece lit = pressed.Owner.Put(WheelButtonLit).Glowing();
        Switch turning = post.AddSwitch().Shows(lit).Loops(Sounds.Fair.Wheel).Spins(wheel, TURN_SECONDS);
        pressed.Flips(turning);
        ActionConditions startIfStanding = turning.AddIdempotentAction(); // does nothing while the wheel turns
        post.TakesTickets().Does(startIfStanding.Execute);
        return turning;
    }

    /// <summary>Adds a gondola.</summary>
    /// <param name="angle">Where on the rim the gondola hangs, in radians clockwise from the top.</param>
    private static Holder AddGondola(this Piece wheel, float angle, Picture back, Picture front, Switch turning)
    {
        Piece axle = wheel.AddGroup("Axle", RADIUS * MathF.Sin(angle), -RADIUS * MathF.Cos(angle));
        turning.Spins(axle, -TURN_SECONDS); // turns back as fast as the wheel turns, so that the gondola stays upright
        Piece gondola = axle.AddGroup("Gondola").Layers(back);
        Holder seat = gondola.AddSeat(0, 112).HidesBelow(60);
        gondola.Put(front).Pulled().Swings(gondola, degrees: 9, seconds: 2).Sounds(Sounds.Playground.SwingCreak);
        return seat;
    }
}
