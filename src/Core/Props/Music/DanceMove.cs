namespace Framework.Extensions;

/// <summary>One move of a dance: a pose for each arm, and something that the whole body does meanwhile.</summary>
[Saved]
public class DanceMove
{
    private const float LONGEST_STEP = 0.1f; // units to either side
    private const float SHAKE_ANGLE = 8; // degrees
    private const float SWAY_ANGLE = 5; // degrees
    private const float SWAY_ELASTICITY = 2; // how far the body sways back to the other side, compared to SWAY_ANGLE

    public float danceMovesDuration = 5; // seconds that this move takes

    // These save the properties below, as numbers.
    [Saved] private int _rightHandMove;
    [Saved] private int _leftHandMove;
    [Saved] private int _socketMove;

    // The hand moves are poses of the whole arm. In spite of the names, the arm is raised furthest in the middle pose.
    public enum RightHandMove { Down, Middle, Up, HasSomethingInHand }

    public enum LeftHandMove { Down, Middle, Up, HasSomethingInHand }

    /// <summary>What the whole body does. MoveLeftRight is a single step to either side.</summary>
    public enum SocketMove { Steady, MoveLeftRight, HeadShake, BodyShake }

    public RightHandMove rightHandMove { get => (RightHandMove)_rightHandMove; set => _rightHandMove = (int)value; }

    public LeftHandMove leftHandMove { get => (LeftHandMove)_leftHandMove; set => _leftHandMove = (int)value; }

    public SocketMove socketMove { get => (SocketMove)_socketMove; set => _socketMove = (int)value; }

    /// <summary>Lets somebody make this move.</summary>
    /// <param name="right">The person's right arm, which is on the left of the picture.</param>
    /// <param name="left">The person's left arm.</param>
    /// <param name="maxDistanceToDanceOnX">How far the dancer may go from the middle of the floor, in units.</param>
    /// <returns>The movements that have begun. The caller ends them if the dance is over sooner.</returns>
    public Tween[] PlayDanceMove(
        Transform? right, Transform? left, CharacterController dancer, float maxDistanceToDanceOnX)
    {
        // Straightens the arms, which the last move may have bent.
        if (dancer.handRightFull) dancer.ChangeRightHandState(false);
        if (dancer.handLeftFull) dancer.ChangeLeftHandState(false);
        Tween?[] moves =
        [
            right.OrNone()?.TweenLocalRotation(AngleOf(rightHandMove), danceMovesDuration),
            left.OrNone()?.TweenLocalRotation(AngleOf(leftHandMove), danceMovesDuration),
            MoveBody(dancer.Transform, maxDistanceToDanceOnX),
        ];
        if (rightHandMove == RightHandMove.HasSomethingInHand) dancer.ChangeRightHandState(true);
        if (leftHandMove == LeftHandMove.HasSomethingInHand) dancer.ChangeLeftHandState(true);
        return [.. moves.OfType<Tween>()];
    }

    /// <summary>Returns how the right arm is turned, in degrees.</summary>
    private static float AngleOf(RightHandMove pose) => pose switch
    {
        RightHandMove.Down => -25,
        RightHandMove.Middle => -100,
        RightHandMove.Up => -70,
        _ => 0,
    };

    /// <summary>Returns how the left arm is turned, in degrees.</summary>
    private static float AngleOf(LeftHandMove pose) => pose switch
    {
        LeftHandMove.Down => 25,
        LeftHandMove.Middle => 100,
        LeftHandMove.Up => 75,
        _ => 0,
    };

    private Tween? MoveBody(Transform body, float maxDistance)
    {
        body.LocalAngle = 0;
        switch (socketMove)
        {
            case SocketMove.MoveLeftRight:
                float step = Chance.Range(-LONGEST_STEP, LONGEST_STEP);
                bool leavesFloor = MathF.Abs(body.LocalX + step) > maxDistance;
                if (leavesFloor) step = -step;
                return body.TweenLocalX(body.LocalX + step, danceMovesDuration);
            case SocketMove.HeadShake:
                return body.ShakeRotation(SHAKE_ANGLE, danceMovesDuration, vibrato: 0, randomness: 0);
            case SocketMove.BodyShake:
                return body.PunchRotation(new Vector3(0, 0, SWAY_ANGLE), danceMovesDuration, vibrato: 1, elasticity: SWAY_ELASTICITY);
            default:
                return null;
        }
    }
}
