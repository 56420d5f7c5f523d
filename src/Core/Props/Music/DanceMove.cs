namespace Framework.Extensions;

/// <summary>What somebody does to one beat of the music: a pose for each arm, and something for the body.</summary>
[Saved]
public class DanceMove
{
    private const float SMALLEST_STEP = -0.1f; // units
    private const float LARGEST_STEP = 0.1f; // units
    // Degrees; times.
    private const float SHAKE = 8;
    private const float NOD = 5;
    private const float NOD_SWINGS_BACK = 2;

    public float danceMovesDuration = 5; // seconds for all of it
    [Saved] private int _rightHandMove;
    [Saved] private int _leftHandMove;
    [Saved] private int _socketMove;

    public enum RightHandMove { Down, Middle, Up, HasSomethingInHand }

    public enum LeftHandMove { Down, Middle, Up, HasSomethingInHand }

    public enum SocketMove { Steady, MoveLeftRight, HeadShake, BodyShake }

    public RightHandMove rightHandMove { get => (RightHandMove)_rightHandMove; set => _rightHandMove = (int)value; }

    public LeftHandMove leftHandMove { get => (LeftHandMove)_leftHandMove; set => _leftHandMove = (int)value; }

    public SocketMove socketMove { get => (SocketMove)_socketMove; set => _socketMove = (int)value; }

    /// <param name="right">The person's right arm, which is on the left of the picture.</param>
    /// <returns>What moves now, for whoever has to end it.</returns>
    public Tween[] PlayDanceMove(
        Transform? right, Transform? left, CharacterController dancer, float maxDistanceToDanceOnX)
    {
        if (dancer.handRightFull) dancer.ChangeRightHandState(false);
        if (dancer.handLeftFull) dancer.ChangeLeftHandState(false);
        Tween?[] moves =
        [
            right.OrNone()?.TweenLocalRotation(Angle(rightHandMove), danceMovesDuration),
            left.OrNone()?.TweenLocalRotation(Angle(leftHandMove), danceMovesDuration),
            MoveBody(dancer.Transform, maxDistanceToDanceOnX),
        ];
        if (rightHandMove == RightHandMove.HasSomethingInHand) dancer.ChangeRightHandState(true);
        if (leftHandMove == LeftHandMove.HasSomethingInHand) dancer.ChangeLeftHandState(true);
        return [.. moves.OfType<Tween>()];
    }

    private static float Angle(RightHandMove pose) => pose switch
    {
        RightHandMove.Down => -25,
        RightHandMove.Middle => -100,
        RightHandMove.Up => -70,
        _ => 0,
    };

    private static float Angle(LeftHandMove pose) => pose switch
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
                float step = Chance.Range(SMALLEST_STEP, LARGEST_STEP);
                if (MathF.Abs(body.LocalX + step) > maxDistance) step = -step;
                return body.TweenLocalX(body.LocalX + step, danceMovesDuration);
            case SocketMove.HeadShake:
                return body.ShakeRotation(SHAKE, danceMovesDuration, vibrato: 0, randomness: 0);
            case SocketMove.BodyShake:
                return body.PunchRotation(new Vector3(0, 0, NOD), danceMovesDuration, vibrato: 1, elasticity: NOD_SWINGS_BACK);
            default:
                return null;
        }
    }
}
