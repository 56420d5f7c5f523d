using static Content.Pictures.Station;

namespace Content.Ways;

/// <summary>
/// An escalator that leads from the floor to a landing at its left. It runs up when somebody steps on at its lower end, and down when
/// somebody steps on at its upper end. A touch makes it run up.
/// </summary>
/// <remarks>
/// Whoever steps on first waits at that end. When the steps begin to run, a copy of a single step takes the rider over, slides to the other
/// end with them, and vanishes there. See <see cref="Escalator"/>.
/// </remarks>
public static class Escalators
{
    private const float FRAME_SECONDS = 0.12f; // for each of the three pictures of the moving steps; at the first, the next rider steps on
    private const float RUNNING_SECONDS = 3;
    private const float RIDE_SECONDS = 2.6f; // short enough for the first rider to arrive before the steps stand still

    private static readonly Vector2 _rideUp = Board.Offset(-356, -206); // from the lower end to the upper one

    private static readonly Asset<GameObject> _stepUp = new("Escalator/Step up", () => NewStep("Step up", _rideUp));
    private static readonly Asset<GameObject> _stepDown = new("Escalator/Step down", () => NewStep("Step down", -_rideUp));

    /// <summary>The tags of all places in which people, pets and things can ride.</summary>
    private static SocketTag?[] RiderTags =>
        [SocketTagValues.AREA_CHARACTER_STANDING, SocketTagValues.AREA_PET_SITTING, SocketTagValues.SHELF];

    /// <param name="x">The lower end of the steps.</param>
    public static void AddEscalator(this Stage room, float x, float y)
    {
        Piece escalator = room.AddFurniture("Escalator", x, y).Layers(EscalatorBack);
        Piece steps = escalator.Put(EscalatorSteps1);
        Piece riders = escalator.AddGroup("Riders");
        Rect lowerZone = Board.Box(-85, -159, width: 390, height: 358); // covers the steps as well
        Rect upperZone = Board.Box(20, -110, width: 110, height: 260);
        var lowerEnd = new Holder(escalator.AddGroup("Lower end", 20, -12), lowerZone);
        var upperEnd = new Holder(escalator.AddGroup("Upper end", -336, -202), upperZone);
        escalator.Layers(EscalatorFront);

        Switch up = escalator.AddMotor("up", steps, EscalatorSteps1, EscalatorSteps2, EscalatorSteps3);
        Switch down = escalator.AddMotor("down", steps, EscalatorSteps3, EscalatorSteps2, EscalatorSteps1);

        // Both motors change the same picture, so they must never run together.
        up.TurnedOn.TurnsOff(down);
        down.TurnedOn.TurnsOff(up);
        escalator.Pressed().TurnsOn(up);

        // At each visit, the escalator runs up and then down, for people who were left waiting at its ends.
        escalator.AfterLoad().TurnsOn(up).After(RUNNING_SECONDS).TurnsOn(down);
        escalator.AddRides("up", up, lowerEnd, _stepUp, riders);
        escalator.AddRides("down", down, upperEnd, _stepDown, riders);
    }

    /// <summary>Adds what moves the steps in one direction.</summary>
    /// <returns>The switch that makes the escalator run for a while.</returns>
    private static Switch AddMotor(this Piece escalator, string direction, Piece steps, params Picture[] frames)
    {
        Piece motor = escalator.AddGroup($"Motor {direction}").FindableAs(MarkOfMotor(direction));
        ActionSpriteAnimator film = motor.AddFrameAnimation(steps, FRAME_SECONDS, frames).Looping();

        Switch running = motor.AddSwitch();
        running.TurnedOn.Does(film.Execute).Sounds(Sounds.Handling.Rolling);
        running.TurnedOff.Does(film.Pause);
        running.TurnsOffAfter(RUNNING_SECONDS);
        return running;
    }

    /// <summary>Lets people and things ride in one direction.</summary>
    /// <param name="start">The end of the escalator where they step on.</param>
    /// <param name="step">The template of the step on which each of them rides.</param>
    /// <param name="riders">The parent of all steps.</param>
    private static void AddRides(
        this Piece escalator, string direction, Switch running, Holder start, Asset<GameObject> step, Piece riders)
    {
        start.TakesOnly(RiderTags).HoldsByTheFoot().RequiresExactAim();
        start.Received.TurnsOn(running);
        Escalator ride = escalator.Add<Escalator>();
        ride.mainSocket = start.Socket;
        ride.socketToSpawn = step;
        ride.socketsParent = riders.Transform;
        ride.spawnPosition = start.Transform.PositionXY;
        ride.animatorReference = FindableObjects.ReferenceTo(MarkOfMotor(direction));
    }

    /// <summary>
    /// The name by which a ride finds the motor of its direction, because its saved field can only hold such a reference.
    /// </summary>
    private static string MarkOfMotor(string direction) => $"Escalator/Motor {direction}";

    /// <summary>Makes the template of a step that carries one rider from one end to the other.</summary>
    /// <param name="ride">The way between the ends, in units.</param>
    private static GameObject NewStep(string name, Vector2 ride)
    {
        Piece step = Piece.Wrap(new GameObject(name));
        step.Add<SortingGroup>();
        step.Put(EscalatorStep);
        var noZone = new Rect(); // fingers can't put anything onto a step
        new Holder(step, noZone, RiderTags).HoldsByTheFoot();
        ActionTransform slide = Motions.Slide(step, ride, RIDE_SECONDS, EaseType.Linear);
        slide.m_transform.Position.animationType = ActionModule.AnimateType.ChangeBy; // from wherever the copy begins
        return step.GameObject;
    }
}
