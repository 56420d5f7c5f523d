using static Content.Pictures.Garage;

namespace Content.Vehicles;

/// <summary>
/// The platform of a garage, which lifts a car, and the lever that moves it. <see cref="CarService"/> lifts the car at the same speed.
/// </summary>
internal static class CarLifts
{
    private const float LIFT_HEIGHT = CarService.PLATFORM_HEIGHT * Sprite.DEFAULT_PIXELS_PER_UNIT; // pixels
    private const float LIFT_BAR_LENGTH = 394; // pixels

    /// <summary>Adds the platform that lifts cars, and its lever.</summary>
    /// <returns>The top of the platform. While there is no car, it lifts people and things.</returns>
    public static Surface AddPlatform(this CarService service, Stage room, float x, float y)
    {
        Piece lift = room.AddGroup("Platform", x, y).CastsShadow(radiusX: 280, radiusY: 12);
        lift.Put(LiftBase, 0, 38);
        Piece leftBar = lift.Put(LiftBar, 0, 26);
        Piece rightBar = lift.Put(LiftBar, 0, 26);
        Piece plate = lift.Put(LiftPlate);
        Piece top = room.AddGroup("Platform's top", x, y).DrawnAsIfAtY(CarServices.IN_FRONT_OF_CARS_Y); // with whoever stands on it
        Surface deck = top.AddShelf(left: -262, right: 262, y: 0);
        ActionTransform[] liftingMoves =
        [
            Motions.Slide(plate, Board.Offset(0, -LIFT_HEIGHT), CarService.LIFT_SECONDS, EaseType.Linear),
            Motions.Slide(top, Board.Offset(0, -LIFT_HEIGHT), CarService.LIFT_SECONDS, EaseType.Linear),
            leftBar.Unfolds(direction: 1),
            rightBar.Unfolds(direction: -1),
        ];
        service.leverClickable = room.AddLever(x + 290, y + 100, liftingMoves);
        return deck;
    }

    /// <summary>
    /// Leans one of the two crossed bars under the platform, and adds the action that makes it stand up as the platform rises.
    /// </summary>
    /// <param name="direction">1 for the bar that leans to the right, and -1 for the other.</param>
    private static ActionTransform Unfolds(this Piece bar, int direction)
    {
        bar.Turned(direction * LeanAt(0));

        // The middle of a bar rises half as far as the platform, which rests on its upper end.
        ActionTransform unfolding = Motions.Slide(bar, Board.Offset(0, -LIFT_HEIGHT / 2), CarService.LIFT_SECONDS, EaseType.Linear);
        unfolding.m_transform.doRotation = true;
        unfolding.m_transform.Rotation.origin = bar.Transform.LocalAngle;
        unfolding.m_transform.Rotation.rotation = direction * LeanAt(LIFT_HEIGHT);
        return unfolding;

        // Returns the angle, in degrees from lying flat, at which a bar reaches up to the platform.
        static float LeanAt(float platformHeight)
        {
            const float FOLDED_HEIGHT = 4; // pixels that a bar reaches up while the platform is down

            float barHeight = platformHeight + FOLDED_HEIGHT;
            return float.RadiansToDegrees(MathF.Asin(barHeight / LIFT_BAR_LENGTH));
        }
    }

    /// <summary>Adds a lever that executes the moves when it is pulled, and reverts them when it is pushed back.</summary>
    private static Clickable AddLever(this Stage room, float x, float y, ActionTransform[] moves)
    {
        const float LEAN = 28; // degrees to either side

        Piece post = room.AddFurniture("Lever", x, y, shadowRadius: 50).Layers(LeverBase);

        // While the workshop has disabled the stick in front, the foot behind it answers touches.
        post.AddGroup("Foot").TouchArea(0, -96, width: 120, height: 170)
            .Pressed().Wobbles(post).Sounds(Sounds.Tap.Metal);
        Piece stick = post.AddGroup("Stick", 0, -56).Layers(LeverStick).Turned(-LEAN).TouchArea(0, -40, width: 120, height: 170);
        ActionTransform lever = Motions.Turn(stick, LEAN, seconds: 0.4f, EaseType.BackOut);
        FrameworkEvent pulled = lever.m_transform.ExecuteStarted ??= new();
        FrameworkEvent pushedBack = lever.m_transform.RevertStarted ??= new();
        foreach (ActionTransform move in moves)
        {
            pulled.Wire(move.Execute);
            pushedBack.Wire(move.Revert);
        }
        stick.When(pulled).Sounds(Sounds.Garage.Hydraulics);
        stick.When(pushedBack).Sounds(Sounds.Garage.Hydraulics);
        return stick.Pulled().CountsAsTap().Sounds(Sounds.Switch.Lever).Owner.Clickable;
    }
}
