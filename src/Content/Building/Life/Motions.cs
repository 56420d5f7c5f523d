using PunchType = Framework.Actions.ActionModulePunch.PunchType;

namespace Content;

/// <summary>The actions that move a piece, each set up once for all who wire it.</summary>
internal static class Motions
{
    private const float MOST_SQUASH = 0.16f; // of its size
    private const float SQUASH_WAY = 0.11f; // units

    /// <summary>Like a jelly; the larger the piece, the less.</summary>
    public static ActionTransformPunch Wobble(Piece part)
    {
        // Of two, the second would take the first one's squash for the part's own shape.
        if (part.GameObject.GetComponents<ActionTransformPunch>().Find(IsWobble) is { } shared) return shared;

        Rect outline = part.Outline;
        Vector2 scale = part.Transform.LocalScale.XY();
        float size = Vector2.Abs(Vector2.Max(Vector2.Abs(outline.Min), Vector2.Abs(outline.Max)) * scale).Length();
        float squash = size > 0 ? MathF.Min(MOST_SQUASH, SQUASH_WAY / size) : MOST_SQUASH;
        return Punch(part, PunchType.scale, new Vector2(squash, -squash) * scale, seconds: 0.45f, swings: 4);
    }

    public static ActionTransformPunch Swing(Piece part, float degrees, float seconds, int swings) =>
        Punch(part, PunchType.rotation, new Vector2(degrees, 0), seconds, swings);

    public static ActionTransformPunch Hop(Piece part, Vector2 way, float seconds)
    {
        ActionTransformPunch hop = Punch(part, PunchType.position, way, seconds, swings: 2);
        hop.m_punch.elasticity = 0;
        return hop;
    }

    /// <summary>Like a door that is seen from the front: it grows narrow, and wide again.</summary>
    public static ActionTransformPunch Flap(Piece wing, float seconds, int swings)
    {
        ActionTransformPunch flap = Punch(wing, PunchType.scale, new Vector2(-0.75f, 0), seconds, swings);
        flap.m_punch.elasticity = 0;
        return flap;
    }

    /// <summary>Like a machine, so many degrees either way.</summary>
    public static ActionTransformShake Rattle(Piece part, float degrees, float seconds)
    {
        ActionTransformShake rattle = Timed<ActionTransformShake>(part, seconds, EaseType.Linear);
        rattle.m_shake.shakeType = ActionModuleShake.ShakeType.rotation;
        rattle.m_shake.strength = new Vector2(degrees, 0);
        rattle.m_shake.origin = new Vector3(0, 0, part.Transform.Angle);
        rattle.m_shake.vibrato = 20;
        return rattle;
    }

    /// <summary>To so many times its size, and on a revert back; it must not be scaled.</summary>
    public static ActionTransform Grow(Piece part, float factor, float seconds)
    {
        ActionTransform growth = Timed<ActionTransform>(part, seconds, EaseType.BackOut);
        growth.m_transform.doScale = true;
        growth.m_transform.Scale.scale = new Vector3(factor, factor, 1);
        return growth;
    }

    /// <summary>To an angle, clockwise, and on a revert back to the one that it has.</summary>
    public static ActionTransform Turn(Piece part, float degrees, float seconds, EaseType ease)
    {
        ActionTransform turn = Timed<ActionTransform>(part, seconds, ease);
        turn.m_transform.doRotation = true;
        ActionModuleTransformRotation rotation = turn.m_transform.Rotation;
        rotation.origin = part.Transform.LocalAngle;
        rotation.rotation = degrees - part.Transform.LocalAngle;
        return turn;
    }

    /// <summary>By so many units, and on a revert back to where it is.</summary>
    public static ActionTransform Slide(Piece part, Vector2 way, float seconds, EaseType ease = EaseType.BackOut)
    {
        ActionTransform slide = Timed<ActionTransform>(part, seconds, ease);
        slide.m_transform.doPosition = true;
        slide.m_transform.Position.origin = part.Transform.LocalXY;
        slide.m_transform.Position.offset = part.Transform.LocalXY + way;
        return slide;
    }

    /// <summary>By so many units, each way along a curve of its own from 0 to 1, or evenly; and on a revert back.</summary>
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

    /// <summary>It is saved as if in mid-run, so that the room takes it up as soon as it is loaded.</summary>
    public static void RunFromTheStart(TimedAction action, ActionModule effect)
    {
        const float A_MOMENT = 0.01f;
        effect.tweenStartTime = A_MOMENT;
        effect.tweenSavedTime = A_MOMENT;
        effect.lastTarget = action.Transform;
        effect.lastProperty = action.property;
        action.isOn = true;
    }

    private static bool IsWobble(ActionTransformPunch punch) => punch.m_punch.punchType == PunchType.scale;

    private static ActionTransformPunch Punch(Piece part, PunchType type, Vector2 strength, float seconds, int swings)
    {
        ActionTransformPunch punch = Timed<ActionTransformPunch>(part, seconds, EaseType.Linear);
        punch.m_punch.punchType = type;
        punch.m_punch.strength = strength;
        punch.m_punch.vibrato = (int)MathF.Ceiling(swings / seconds); // it counts by the second
        return punch;
    }

    private static T Timed<T>(Piece part, float seconds, EaseType ease) where T : TimedAction, new()
    {
        T action = part.Add<T>();
        action.target = part.Transform; // a part that has never been shown has not looked it up
        action.property = new ActionBasicProperty { duration = seconds, inEase = ease, outEase = ease };
        return action;
    }
}
