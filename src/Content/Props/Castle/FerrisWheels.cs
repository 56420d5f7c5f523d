using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>A big wheel whose five gondolas always hang upright, and the button beside it that starts and stops it.</summary>
public static class FerrisWheels
{
    private const float HUB = -372; // pixels
    private const float RADIUS = 187; // pixels
    private const float A_TURN = 15; // seconds

    /// <param name="button">Where the post of its button stands.</param>
    /// <returns>The seats of its gondolas, clockwise from the top.</returns>
    public static Holder[] AddFerrisWheel(this Stage room, float x, float y, (float X, float Y) button)
    {
        Piece stand = room.Stand("Ferris wheel", x, y, shadow: 200).BeyondLamps().Glowing(0.4f).Layers(FerrisStand);
        Piece wheel = stand.Thing("Wheel", 0, HUB).Layers(FerrisWheel).LitAtNight(FerrisLights);

        Piece post = room.Stand("Ferris wheel's button", button.X, button.Y, shadow: 58).Layers(RidePost);
        Moment pressed = post.Button(WheelButton, WheelButtonPressed, 0, -124).Sounds(Sounds.Switch.Button);
        Piece lit = pressed.Owner.Put(WheelButtonLit).Glowing();
        Switch turning = post.Switch().Shows(lit).Loops(Sounds.Fair.Wheel).Spins(wheel, A_TURN);
        pressed.Flips(turning);
        post.TakesTickets().Does(turning.OnlyChanges().Execute);
        stand.TouchArea(0, HUB, 90, 90).Pressed().Sounds(Sounds.Tap.Spin).Flips(turning);

        (Picture Back, Picture Front)[] looks =
        [
            (GondolaRoseBack, GondolaRoseFront), (GondolaYellowBack, GondolaYellowFront), (GondolaMintBack, GondolaMintFront),
            (GondolaBlueBack, GondolaBlueFront), (GondolaLilacBack, GondolaLilacFront),
        ];
        return [.. looks.Select((look, i) => wheel.AddGondola(i * MathF.Tau / looks.Length, look.Back, look.Front, turning))];
    }

    private static Holder AddGondola(this Piece wheel, float angle, Picture back, Picture front, Switch turning)
    {
        // It turns against the wheel.
        Piece axle = wheel.Thing("Axle", RADIUS * MathF.Sin(angle), -RADIUS * MathF.Cos(angle));
        turning.Spins(axle, -A_TURN);
        Piece gondola = axle.Thing("Gondola").Layers(back);
        Holder seat = gondola.Seat(0, 112).EndsBelow(60);
        gondola.Put(front).Pulled().Swings(gondola, degrees: 9, seconds: 2).Sounds(Sounds.Playground.SwingCreak);
        return seat;
    }
}
