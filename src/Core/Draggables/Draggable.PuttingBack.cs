namespace Framework.Core;

// A thing goes back to where a finger had lifted it from in two cases:
// - The finger lets it go there again. Neither the hand of somebody near, nor the drawer below, nor the next hook may take it then.
// - It is a tool that has done its work on somebody, and its former spot is in view. People's hands would soon be full otherwise.
public sealed partial class Draggable
{
    private const float GLIDE_SECONDS = 0.3f;

    private Tween? _glide; // brings a tool's picture back from the person on whom it has worked

    /// <summary>
    /// Whether the thing has gone back to where a finger had lifted it from. This is so until the thing is touched again.
    /// </summary>
    internal bool IsPutBack { get; private set; }

    /// <summary>Lets a tool glide back from the person on whom it has worked.</summary>
    private void GoBackIfInView()
    {
        if (FormerSpot is not { } spot) return;
        bool isInView = ComponentExtensions.CalculateMainCameraBounds().Contains(new Vector2(spot.X, spot.BottomY));
        if (isInView && spot.FindHolderToReturnTo() is { } holder) PutBackInto(holder, spot);
    }

    /// <summary>Puts the thing back into the holder from which it was lifted.</summary>
    private void PutBackInto(IHoldGameObject holder, FormerSpot spot)
    {
        bool isLetGoThere = spot.IsThingBack;
        Vector2 aside = isLetGoThere ? spot.Displacement : Vector2.Zero; // what is put down a little beside its former spot stays there
        Vector2 from = Transform.PositionXY;
        _turnTween?.Kill(complete: true);
        if (!isLetGoThere) FinishPuffs();

        // A thing that lay on its side stands upright now. Its lower edge comes to the same ground, and it may fall over again.
        float y = Transform.Y + spot.BottomY - draggableCollider.Bounds.Min.Y;
        Transform.PositionXY = new Vector2(spot.X, y) + aside;
        if (!isLetGoThere) GlideFrom(from);
        holder.HoldMe(GameObject, new ReceivingSetting());
        IsPutBack = IsAlive(this) && holder.IsHoldingMe(GameObject); // some holders use a thing up

        // By itself, a socket raises this event only for what it takes when it is let go over its zone.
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
        GetComponent<DraggableSocketHandler>()?.ComeToRest(); // the picture may still be at a socket over which it was held
        picture.PositionXY += point - Transform.PositionXY;
        _glide = picture.TweenLocalPosition(Vector3.Zero, GLIDE_SECONDS);
    }
}
