namespace Framework.Core;

// A thing that is let go where it was lifted from lies there again. It goes neither into the hand of somebody near, nor into the drawer
// below, nor onto the next hook. A tool that has done its work on somebody also goes back, if its spot is in view: otherwise people's hands
// would soon be full.
public sealed partial class Draggable
{
    private const float GLIDE_SECONDS = 0.3f;

    private Tween? _glide; // brings a tool's picture back from the person on whom it has worked

    /// <summary>
    /// Whether the thing has gone back to where a finger had lifted it from. This is so until the thing is touched again.
    /// </summary>
    internal bool IsPutBack { get; private set; }

    private void GoBackIfInView()
    {
        if (FormerSpot is not { } spot) return;
        bool isInView = ComponentExtensions.CalculateMainCameraBounds().Contains(new Vector2(spot.X, spot.Ground));
        if (isInView && spot.FindHolderToReturnTo() is { } holder) PutBackInto(holder);
    }

    /// <summary>Puts the thing back into the holder from which it was lifted.</summary>
    private void PutBackInto(IHoldGameObject holder)
    {
        FormerSpot spot = FormerSpot!;
        bool isHere = spot.IsHere;
        Vector2 way = isHere ? spot.Way : Vector2.Zero; // what is put down a little beside its former spot stays there
        Vector2 from = Transform.PositionXY;
        _turnTween?.Kill(complete: true);
        if (!isHere) FinishPuffs();

        // What lay on its side stands upright now, on the same ground, and may fall over again.
        Transform.PositionXY = new Vector2(spot.X, Transform.Y + spot.Ground - draggableCollider.Bounds.Min.Y) + way;
        if (!isHere) GlideFrom(from);
        holder.HoldMe(GameObject, new ReceivingSetting());
        IsPutBack = IsAlive(this) && holder.IsHoldingMe(GameObject);
        if (IsPutBack && holder is Socket { draggableDrop: { } given }) given.Invoke();
    }

    /// <summary>Lets a tool puff out all that is still due, while it is still at the person on whom it has worked.</summary>
    private void FinishPuffs()
    {
        foreach (ParticleSystem puff in GetComponentsBelow<ParticleSystem>()) puff.EmitDue();
    }

    /// <summary>Lets the picture glide from a point to where the thing is already.</summary>
    private void GlideFrom(Vector2 point)
    {
        if (Picture is not { } picture) return;
        _glide?.Kill(complete: true);
        GetComponent<DraggableSocketHandler>()?.ComeToRest(); // what it was held to may still have its picture
        picture.PositionXY += point - Transform.PositionXY;
        _glide = picture.TweenLocalPosition(Vector3.Zero, GLIDE_SECONDS);
    }
}
