namespace Framework.Extensions;

/// <summary>A ball on its way through the air by itself, from hand to hand or from racket to racket.</summary>
internal static class BallFlight
{
    private const float ROLLS_ON = 0.5f; // of its speed
    private const int IN_FRONT = 31_000; // of all but what a finger carries

    /// <summary>Takes it out of whatever holds it, to be moved by its game alone, in front of everything.</summary>
    /// <param name="owner">Its parent meanwhile; none for the room itself.</param>
    public static void TakeOff(Draggable ball, Transform? owner = null)
    {
        ball.GetComponent<DraggableSocketHandler>()?.DiscardFromCurrentSocket(drop: false);
        ball.EndFall();
        ball.Rest();
        ball.StopRotationTweens();
        ball.StopScaleTweens();
        ball.Transform.SetParent(owner);
        ball.Transform.Angle = 0;
        ball.Transform.LocalScale = Vector3.One;
        ball.sortingGroup.SetDraggableSortingLayer();
        ball.sortingGroup.SortingOrder = IN_FRONT;
    }

    /// <summary>Flies straight, and higher by the curve, whose time runs from 0 to 1.</summary>
    /// <param name="speed">Units a second.</param>
    public static IEnumerator IE_Fly(Draggable ball, Vector2 from, Vector2 to, AnimationCurve rise, float speed)
    {
        float distance = Vector2.Distance(from, to);
        float travelled = 0;
        float progress = 0;
        do
        {
            ball.Transform.PositionXY = Vector2.Lerp(from, to, progress) + new Vector2(0, rise.Evaluate(progress));
            yield return Wait.NextFrame; // also between two hands that touch
            if (ball == null) yield break;
            travelled += Time.Delta * speed;
            progress = distance > 0 ? travelled / distance : float.PositiveInfinity;
        }
        while (progress <= 1);
        ball.Transform.PositionXY = to;
    }

    /// <summary>Nobody has caught it: it falls, and rolls on the way that it flew.</summary>
    public static void Drop(Draggable ball, bool toRight, float speed)
    {
        Fall(ball);
        ball.draggableRigidbody2D.AddForce(new Vector2((toRight ? ROLLS_ON : -ROLLS_ON) * speed, 0), ForceMode2D.Impulse);
    }

    public static void Fall(Draggable ball)
    {
        ball.sortingGroup.SetInteractiveSortingLayer();
        ball.SetNullParent();
        ball.BeginFall();
    }

    /// <summary>Who holds it has no use for it.</summary>
    public static void LetFall(Socket holder, SocketHandlerBase item)
    {
        if (holder.TryToRemove(item, drop: false) && item.GetComponent<Draggable>() is { } thing) Fall(thing);
    }
}
