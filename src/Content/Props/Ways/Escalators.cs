using static Content.Pictures.Station;

namespace Content.Ways;

/// <summary>Moving stairs to a landing at their left. They run up for whoever gets on below, and down for whoever does above.</summary>
public static class Escalators
{
    private const float FRAME = 0.12f; // seconds
    private const float RUNS_FOR = 3; // seconds
    private const float RIDE = 2.6f; // seconds

    // Where one gets on, in pixels from the lower end of the steps, and how far the ride is.
    private static readonly (float X, float Y) _below = (20, -12);
    private static readonly (float X, float Y) _above = (-336, -202);
    private static readonly Vector2 _way = Board.Offset(-356, -206);

    private static readonly Asset<GameObject> _stepUp = new("Escalator/Step up", () => NewStep("Step up", _way));
    private static readonly Asset<GameObject> _stepDown = new("Escalator/Step down", () => NewStep("Step down", -_way));

    private static SocketTag?[] Riders =>
        [SocketTagValues.AREA_CHARACTER_STANDING, SocketTagValues.AREA_PET_SITTING, SocketTagValues.SHELF];

    /// <param name="x">The lower end of the steps.</param>
    public static void AddEscalator(this Stage room, float x, float y)
    {
        Piece escalator = room.Stand("Escalator", x, y).Layers(EscalatorBack);
        Piece steps = escalator.Put(EscalatorSteps1);
        Piece riders = escalator.Thing("Riders");
        var below = new Holder(escalator.Thing("Lower end", _below.X, _below.Y), Board.Box(-85, -159, 390, 358)); // with the steps
        var above = new Holder(escalator.Thing("Upper end", _above.X, _above.Y), Board.Box(20, -110, 110, 260));
        escalator.Layers(EscalatorFront);

        Switch up = escalator.Runs("up", steps, EscalatorSteps1, EscalatorSteps2, EscalatorSteps3);
        Switch down = escalator.Runs("down", steps, EscalatorSteps3, EscalatorSteps2, EscalatorSteps1);
        up.TurnedOn.TurnsOff(down);
        down.TurnedOn.TurnsOff(up);
        escalator.Pressed().TurnsOn(up);
        escalator.AfterLoad().TurnsOn(up).After(RUNS_FOR).TurnsOn(down); // for whoever was left waiting at an end
        escalator.Carries(below, _stepUp, riders, up, "up");
        escalator.Carries(above, _stepDown, riders, down, "down");
    }

    private static Switch Runs(this Piece escalator, string way, Piece steps, params Picture[] frames)
    {
        Piece motor = escalator.Thing($"Motor {way}").FindableAs(MotorOf(way));
        ActionSpriteAnimator film = motor.Film(steps, FRAME, frames).Looping();

        Switch running = motor.Switch();
        running.TurnedOn.Does(film.Execute).Sounds(Sounds.Handle.Rolling);
        running.TurnedOff.Does(film.Pause);
        running.Lasts(RUNS_FOR);
        return running;
    }

    private static void Carries(this Piece escalator, Holder end, Asset<GameObject> step, Piece riders, Switch running, string way)
    {
        end.Taking(Riders).ByTheFoot().TakesByPivot();
        end.Received.TurnsOn(running);
        Escalator stairs = escalator.Add<Escalator>();
        stairs.mainSocket = end.Socket;
        stairs.socketToSpawn = step;
        stairs.socketsParent = riders.Transform;
        stairs.spawnPosition = end.Transform.PositionXY;
        stairs.animatorReference = Fittings.ReferenceTo(MotorOf(way));
    }

    private static string MotorOf(string way) => $"Escalator/Motor {way}";

    private static GameObject NewStep(string name, Vector2 way)
    {
        Piece step = Piece.Wrap(new GameObject(name));
        step.Add<SortingGroup>();
        step.Put(EscalatorStep);
        new Holder(step, new Rect(), Riders).ByTheFoot();
        ActionTransform ride = Motions.Slide(step, way, RIDE, EaseType.Linear);
        ride.m_transform.Position.animationType = ActionModule.AnimateType.ChangeBy;
        return step.GameObject;
    }
}
