namespace Framework.Extensions;

/// <summary>Moves a ball through the air in games where people throw it, or hit it with rackets, by themselves.</summary>
internal static class BallFlight
{
    private const float ROLLING_SHARE = 0.5f; // of its speed, with which a dropped ball rolls on
    private const int SORTING_ORDER = 31_000; // in front of everything but what a finger carries

    /// <summary>
    /// Takes a ball out of the hand or racket that holds it, and draws it in front. From now on only its game moves the ball.
    /// </summary>
    /// <param name="parent">The ball's parent while it flies. With null, this is the room itself.</param>
    public static void TakeOff(Draggable ball, Transform? parent = null)
    {
        ball.GetComponent<DraggableSocketHandler>()?.DiscardFromCurrentSocket(drop: false);
        ball.EndFall();
        ball.Rest();
        ball.StopRotationTweens();
        ball.StopScaleTweens();
        ball.Transform.SetParent(parent);
        ball.Transform.Angle = 0;
        ball.Transform.LocalScale = Vector3.One;
        ball.sortingGroup.SetDraggableSortingLayer();
        ball.sortingGroup.SortingOrder = SORTING_ORDER;
    }

    /// <summary>Moves a ball from one point to another, in a routine. It ends early if the ball is destroyed.</summary>
    /// <param name="rise">How many units the ball is above the straight line, at each time from 0 to 1.</param>
    /// <param name="speed">Units a second.</param>
    public static IEnumerator IE_Fly(Draggable ball, Vector2 from, Vector2 to, AnimationCurve rise, float speed)
    {
        float distance = Vector2.Distance(from, to);
        float travelled = 0;
        float progress = 0;
        do
        {
            ball.Transform.PositionXY = Vector2.Lerp(from, to, progress) + new Vector2(0, rise.Evaluate(progress));
            yield return Wait.NextFrame; // even if the distance is 0, or two hands that touch would pass the ball for ever in one frame
            if (ball == null) yield break;
            travelled += Time.Delta * speed;
            progress = distance > 0 ? travelled / distance : float.PositiveInfinity;
        }
        while (progress <= 1);
        ball.Transform.PositionXY = to;
    }

    /// <summary>Lets a ball that nobody has caught fall, and roll on in the direction in which it flew.</summary>
    /// <param name="speed">The speed at which the ball flew, in units a second.</param>
    public static void Drop(Draggable ball, bool toRight, float speed)
    {
        Fall(ball);
        float rollingSpeed = ROLLING_SHARE * speed;
        ball.draggableRigidbody2D.AddForce(new Vector2(toRight ? rollingSpeed : -rollingSpeed, 0), ForceMode2D.Impulse);
    }

    /// <summary>Ends a ball's flight, and lets it fall to the floor like any other toy.</summary>
    public static void Fall(Draggable ball)
    {
        ball.sortingGroup.SetInteractiveSortingLayer();
        ball.SetNullParent();
        ball.BeginFall();
    }

    /// <summary>Drops a thing that a player's hand or racket has taken, but can't use in the game.</summary>
    public static void LetFall(Socket holder, SocketHandlerBase item)
    {
        if (holder.TryToRemove(item, drop: false) && item.GetComponent<Draggable>() is { } thing) Fall(thing);
    }
}
