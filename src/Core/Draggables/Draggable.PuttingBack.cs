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

    /// <summary>Puts the thing back into its former holder, because a finger has let it go there again.</summary>
    private void StayAt(FormerSpot spot, IHoldGameObject holder)
    {
        Vector2 aside = spot.Displacement; // what is put down a little beside its former spot stays there
        FinishTurning();
        MoveTo(spot, aside);
        GiveBackTo(holder);
    }

    /// <summary>Lets a tool glide back from the person on whom it has worked, if its former spot is in view.</summary>
    private void GlideBack()
    {
        if (FormerSpot is not { } spot) return;
        bool isInView = ComponentExtensions.CalculateMainCameraBounds().Contains(new Vector2(spot.X, spot.BottomY));
        if (!isInView || spot.FindHolderToReturnTo() is not { } holder) return;

        FinishTurning();
        FinishPuffs();
        Vector2 from = Transform.PositionXY;
        MoveTo(spot, aside: Vector2.Zero);
        GlideFrom(from);
        GiveBackTo(holder);
    }

    /// <summary>Turns a thing upright at once that lay on its side and was lifted only now.</summary>
    private void FinishTurning() => _turnTween?.Kill(complete: true);

    /// <summary>
    /// Moves the thing to its former spot, with its lower edge on the same ground. A thing that lay there on its side stands now.
    /// </summary>
    /// <param name="aside">How far from the spot the thing comes to stand.</param>
    private void MoveTo(FormerSpot spot, Vector2 aside)
    {
        float y = Transform.Y + spot.BottomY - draggableCollider.Bounds.Min.Y;
        Transform.PositionXY = new Vector2(spot.X, y) + aside;
    }

    private void GiveBackTo(IHoldGameObject holder)
    {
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
