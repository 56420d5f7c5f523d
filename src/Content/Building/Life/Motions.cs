using PunchType = Framework.Actions.ActionModulePunch.PunchType;

namespace Content;

/// <summary>
/// Adds actions that move a piece when they are executed. Reverting a lasting movement takes the piece back to where it was when the action
/// was added. Content mostly uses the shorter calls of <see cref="Moving"/>.
/// </summary>
internal static class Motions
{
    // A wobble squashes a piece by this share of its size. The edge of a large piece moves by no more than the limit.
    private const float SQUASH_SHARE = 0.16f;
    private const float SQUASH_LIMIT = 0.11f; // units

    /// <summary>
    /// Makes a piece wobble like a jelly. A piece has one wobble for all its moments: a second one that began during the first would go
    /// back to the squashed shape.
    /// </summary>
    /// <returns>The wobble that the piece has already, or a new one.</returns>
    public static ActionTransformPunch Wobble(Piece part)
    {
        if (part.GameObject.GetComponents<ActionTransformPunch>().Find(IsWobble) is { } shared) return shared;

        Rect outline = part.Outline;
        Vector2 scale = part.Transform.LocalScale.XY();
        Vector2 farthestCorner = Vector2.Max(Vector2.Abs(outline.Min), Vector2.Abs(outline.Max)) * scale;
        float radius = farthestCorner.Length();
        float squash = radius > 0 ? MathF.Min(SQUASH_SHARE, SQUASH_LIMIT / radius) : SQUASH_SHARE;
        Vector2 widerAndLower = new Vector2(squash, -squash) * scale;
        return Punch(part, PunchType.scale, widerAndLower, seconds: 0.45f, swings: 4);
    }

    /// <summary>Makes a piece swing about its pivot, and come to rest.</summary>
    public static ActionTransformPunch Swing(Piece part, float degrees, float seconds, int swings) =>
        Punch(part, PunchType.rotation, new Vector2(degrees, 0), seconds, swings);

    /// <summary>Makes a piece hop, and come back.</summary>
    /// <param name="way">Where it goes, in units.</param>
    public static ActionTransformPunch Hop(Piece part, Vector2 way, float seconds)
    {
        ActionTransformPunch hop = Punch(part, PunchType.position, way, seconds, swings: 2);
        hop.m_punch.elasticity = 0; // the piece never goes beyond its place on the way back
        return hop;
    }

    /// <summary>Makes a wing of a door swing. Seen from the front, it grows narrow, and wide again.</summary>
    public static ActionTransformPunch Flap(Piece wing, float seconds, int swings)
    {
        const float NARROWER_BY = 0.75f; // of its width

        ActionTransformPunch flap = Punch(wing, PunchType.scale, new Vector2(-NARROWER_BY, 0), seconds, swings);
        flap.m_punch.elasticity = 0; // the wing never gets wider than it is
        return flap;
    }

    /// <summary>Makes a piece rattle like a machine.</summary>
    /// <param name="degrees">How far it turns to either side.</param>
    public static ActionTransformShake Rattle(Piece part, float degrees, float seconds)
    {
        ActionTransformShake rattle = Timed<ActionTransformShake>(part, seconds, EaseType.Linear);
        rattle.m_shake.shakeType = ActionModuleShake.ShakeType.rotation;
        rattle.m_shake.strength = new Vector2(degrees, 0);
        rattle.m_shake.origin = new Vector3(0, 0, part.Transform.Angle);
        rattle.m_shake.vibrato = 20; // swings a second
        return rattle;
    }

    /// <summary>Scales a piece by this factor, and scales it back to 1 on a revert, whatever its scale was before.</summary>
    public static ActionTransform Grow(Piece part, float factor, float seconds) => Stretch(part, factor, factor, seconds);

    /// <summary>Scales a piece by a factor across and another one up, and scales it back to 1 on a revert.</summary>
    public static ActionTransform Stretch(Piece part, float width, float height, float seconds)
    {
        ActionTransform stretching = Timed<ActionTransform>(part, seconds, EaseType.BackOut);
        stretching.m_transform.doScale = true;
        stretching.m_transform.Scale.scale = new Vector3(width, height, 1);
        return stretching;
    }

    /// <summary>Turns a piece, and turns it back on a revert.</summary>
    /// <param name="degrees">How far it turns clockwise from the angle that it has now.</param>
    public static ActionTransform Turn(Piece part, float degrees, float seconds, EaseType ease)
    {
        ActionTransform turn = Rotation(part, seconds, ease);
        float clockwiseAngle = -part.Transform.LocalAngle;
        turn.m_transform.Rotation.rotation = clockwiseAngle + degrees;
        return turn;
    }

    /// <summary>Turns a piece further, from whatever angle it has at the time.</summary>
    /// <param name="degrees">
    /// How far the piece turns at each execute, clockwise: less than 180, or it would take the shorter way round.
    /// </param>
    public static ActionTransform TurnFurther(Piece part, float degrees, float seconds, EaseType ease = EaseType.Linear)
    {
        ActionTransform turn = Rotation(part, seconds, ease);
        turn.m_transform.Rotation.animationType = ActionModule.AnimateType.ChangeBy;
        turn.m_transform.Rotation.rotation = -degrees; // this type of animation counts counter-clockwise
        return turn;
    }

    /// <summary>Moves a piece, and moves it back on a revert.</summary>
    /// <param name="way">How far it goes from where it is now, in units.</param>
    public static ActionTransform Slide(Piece part, Vector2 way, float seconds, EaseType ease = EaseType.BackOut)
    {
        ActionTransform slide = Timed<ActionTransform>(part, seconds, ease);
        slide.m_transform.doPosition = true;
        slide.m_transform.Position.origin = part.Transform.LocalXY;
        slide.m_transform.Position.offset = part.Transform.LocalXY + way; // where the slide ends, in spite of the name
        return slide;
    }

    /// <summary>Moves a piece back to where it was when the action was added, from wherever it has gone since.</summary>
    public static ActionTransform SlideHome(Piece part, float seconds, EaseType ease = EaseType.BackOut) =>
        Slide(part, Vector2.Zero, seconds, ease);

    /// <summary>Moves a piece along a bent way, and moves it back on a revert.</summary>
    /// <param name="way">How far it goes from where it is now, in units.</param>
    /// <param name="across">
    /// The share of the way to the side that is done at each time, both from 0 to 1. By default, the speed is even.
    /// </param>
    /// <param name="up">The share of the way up or down that is done at each time.</param>
    public static ActionTransformCurves Travel(
        Piece part, Vector2 way, float seconds, AnimationCurve? across = null, AnimationCurve? up = null)
    {
        ActionTransformCurves travel = Timed<ActionTransformCurves>(part, seconds, EaseType.EaseInOut);
        Vector2 home = part.Transform.LocalXY;
        travel.curves.modules =
        [
            new()
            {
                type = AnimationType.LocalPosition,
                origin = home,
                value = home + way,
                curveExecute = new() { curveX = across ?? AnimationCurve.Linear(), curveY = up ?? AnimationCurve.Linear() },
            },
        ];
        return travel;
    }

    /// <summary>Returns the event that is raised whenever this movement, once executed, has come to its end.</summary>
    public static FrameworkEvent EndOf(ActionTransform movement) => movement.m_transform.ExecuteEnded ??= new();

    /// <summary>
    /// Lets an action run from the first visit on. Whenever a place opens, its actions go on from where they were saved. So this one is
    /// marked as if it had been saved just after its beginning.
    /// </summary>
    public static void RunFromTheStart(TimedAction action, ActionModule effect)
    {
        const float JUST_BEGUN = 0.01f; // seconds
        effect.tweenStartTime = JUST_BEGUN;
        effect.tweenSavedTime = JUST_BEGUN;
        effect.lastTarget = action.Transform;
        effect.lastProperty = action.property;
        action.isOn = true;
    }

    private static bool IsWobble(ActionTransformPunch punch)
    {
        bool changesHeight = punch.m_punch.strength.Y != 0; // a flap only changes the width
        return punch.m_punch.punchType == PunchType.scale && changesHeight;
    }

    /// <summary>Adds an action that turns a piece. The caller sets how far.</summary>
    private static ActionTransform Rotation(Piece part, float seconds, EaseType ease)
    {
        ActionTransform turn = Timed<ActionTransform>(part, seconds, ease);
        turn.m_transform.doRotation = true;
        turn.m_transform.Rotation.origin = part.Transform.LocalAngle; // where a revert goes, counter-clockwise
        return turn;
    }

    /// <param name="swings">How many swings there are at least: the component only takes a whole number of swings a second.</param>
    private static ActionTransformPunch Punch(Piece part, PunchType type, Vector2 strength, float seconds, int swings)
    {
        ActionTransformPunch punch = Timed<ActionTransformPunch>(part, seconds, EaseType.Linear);
        punch.m_punch.punchType = type;
        punch.m_punch.strength = strength;
        punch.m_punch.vibrato = (int)MathF.Ceiling(swings / seconds);
        return punch;
    }

    private static T Timed<T>(Piece part, float seconds, EaseType ease) where T : TimedAction, new()
    {
        T action = part.Add<T>();
        action.target = part.Transform; // the action would find it by itself only once the piece has been shown
        action.property = new ActionBasicProperty { duration = seconds, inEase = ease, outEase = ease };
        return action;
    }
}
