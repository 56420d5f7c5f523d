namespace Framework.Extensions;

// Pouring out: a vessel that is let go over another one empties itself into that, wherever it lands. This begins in one of three ways:
// - A vessel is let go over another one that has room (PourIntoVesselBelow).
// - An empty vessel is let go over a larger one, and is filled from that (DipIntoVesselBelow).
// - A pot takes in a vessel that was let go too high above it for the first way (Handler_OnReceivedBySocket).
public partial class LiquidItem
{
    private const float POUR_OUT_SECONDS = 0.5f; // to fill the whole of the other vessel

    private LiquidItem? _receiver; // the vessel into which this one empties itself; null while it doesn't

    /// <summary>Whether this vessel runs empty without another one below, as while somebody drinks it up.</summary>
    private bool IsRunningEmpty => shouldAutoChangeAmount && autoChangeAmountBy < 0;

    private void Draggable_OnPointerUp(UpInputData release)
    {
        if (IsRunningEmpty || !_draggable!.IsDropped) return;
        if (IsEmpty) DipIntoVesselBelow(_draggable);
        else PourIntoVesselBelow(_draggable);
    }

    /// <summary>Fills this empty vessel from the larger one over which it was let go, as a cup that is dipped into a basin.</summary>
    /// <param name="self">This vessel.</param>
    private void DipIntoVesselBelow(Draggable self)
    {
        (_, LiquidItem? basin) = FindVesselBelow(self, vessel => !vessel.IsEmpty && vessel.maxVolume > maxVolume);
        basin?.StartPouringOut(receiver: this, mouth: null);
    }

    /// <summary>Empties this vessel into the one over which it was let go.</summary>
    /// <param name="self">This vessel.</param>
    private void PourIntoVesselBelow(Draggable self)
    {
        // What has taken this vessel in is the only one that gets its liquid: a cup that was put on a shelf isn't poured into the bowl on
        // the shelf below, but one that was put into a pot is poured into that.
        bool isTakenIn = self.HasParent();
        (SocketBase? mouth, LiquidItem? other) = FindVesselBelow(self, vessel => !vessel.IsFull && (!isTakenIn || IsIn(vessel)));
        if (other is not null) StartPouringOut(other, mouth);
    }

    /// <summary>Empties the vessel into the pot that has taken it in, unless it does so already.</summary>
    private void Handler_OnReceivedBySocket(Socket place)
    {
        bool isPouringOutAlready = _receiver is not null;
        if (isPouringOutAlready || IsEmpty || !_draggable!.IsDropped) return;
        if (place.GetComponentAbove<Draggable>() is not { } carrier) return;
        SocketBase? mouth = WholeFurniture.FindPartsOf<Socket>(carrier).FirstOrDefault(each => VesselAt(each) is { IsFull: false });
        if (VesselAt(mouth) is { } pot) StartPouringOut(pot, mouth);
    }

    /// <summary>Whether this vessel is inside a pot.</summary>
    private bool IsIn(LiquidItem pot) => pot.GetComponentAbove<Draggable>() is { } carrier && this.IsChildOf(carrier);

    /// <summary>Finds the nearest vessel over which this one was let go.</summary>
    /// <param name="self">This vessel.</param>
    /// <param name="isMeant">Tells which vessels count.</param>
    /// <returns>The vessel and its mouth, or two nulls.</returns>
    private (SocketBase? Mouth, LiquidItem? Vessel) FindVesselBelow(Draggable self, Predicate<LiquidItem> isMeant)
    {
        Vector2 middle = self.Middle;
        BlockerHits under = self.GetBlockersUnderMe(middle, 0, 0, isDrag: false, Vector2.Zero);
        IEnumerable<SocketBase> sockets = under.Blockers.GetSortedBlockers<Zone>()
            .Where(zone => zone.zoneCollider.Contains(middle))
            .SelectMany(zone => zone.Sockets);

        SocketBase? nearestMouth = null;
        LiquidItem? nearest = null;
        float nearestDistance = float.PositiveInfinity;
        foreach (SocketBase socket in sockets)
        {
            if (VesselAt(socket) is not { } vessel || vessel == this) continue;
            float distance = Vector2.Distance(vessel.Transform.PositionXY, middle);
            if (distance >= nearestDistance || !isMeant(vessel) || vessel.IsBeside(self)) continue;
            nearestMouth = socket;
            nearest = vessel;
            nearestDistance = distance;
        }
        return (nearestMouth, nearest);
    }

    /// <summary>
    /// Returns whether a thing was only put down beside this vessel. The vessel's mouth reaches a little to the sides, so the thing may be
    /// over it nevertheless.
    /// </summary>
    private bool IsBeside(Draggable thing)
    {
        if (_draggable?.draggableCollider is not { Bounds: var outline }) return false;
        float x = thing.Middle.X;
        bool isToTheSide = x <= outline.Min.X || outline.Max.X <= x;
        bool isAsLow = thing.FootY <= outline.Center.Y;
        return isToTheSide && isAsLow;
    }

    /// <summary>Begins to empty this vessel into another one. <see cref="ContinuePouringOut"/> then does so bit by bit.</summary>
    /// <param name="mouth">The other vessel's mouth, above which the stream is seen; null for no stream.</param>
    private void StartPouringOut(LiquidItem receiver, SocketBase? mouth)
    {
        _receiver = receiver;
        this.PlayHere(pouringSound);
        DispatchPourStart(receiver.Transform);
        if (mouth is null || _stream is null) return;
        PutPsBackInSelf();
        _stream.FallInto(receiver, mouth.Transform.PositionXY);
        if (tintEntity) _stream.ChangeColor(currentColor);
        _stream.Play();
    }

    /// <summary>Goes on to empty this vessel into the other one. Does nothing if there is none.</summary>
    /// <param name="seconds">The time that has passed.</param>
    private void ContinuePouringOut(float seconds)
    {
        if (_receiver is null) return;
        bool hasMoreToPour = _receiver.OrNone() is { } receiver && PourOutInto(receiver, seconds);
        if (!hasMoreToPour) EndPouringOut();
    }

    /// <summary>Pours out at once whatever still fits into the other vessel. Does nothing if there is none.</summary>
    private void FinishPouringOut()
    {
        if (_receiver is null) return;
        if (_receiver.OrNone() is { } receiver) PourOutInto(receiver, POUR_OUT_SECONDS);
        EndPouringOut();
    }

    /// <summary>Moves as much liquid into the other vessel as runs out in some seconds.</summary>
    /// <returns>Whether there may be more to pour.</returns>
    private bool PourOutInto(LiquidItem receiver, float seconds)
    {
        float limit = receiver.maxVolume * seconds / POUR_OUT_SECONDS;
        return PourInto(receiver, MathF.Min(amount, limit));
    }

    private void EndPouringOut()
    {
        EndStream();
        DispatchPourEnd(_receiver.OrNone()?.Transform);
        _receiver = null;
        if (constantColor) StartAutoFill(); // a vessel that never runs out fills up again
    }
}
