namespace Framework.Extensions;

// Pouring out: a vessel that is let go over another one empties itself into that, wherever it lands.
public partial class LiquidItem
{
    private const float POUR_OUT_SECONDS = 0.5f; // to fill the whole of the other vessel

    private LiquidItem? _filled; // the vessel into which this one empties itself

    /// <summary>
    /// Empties the vessel into the one over which it was let go. An empty vessel is filled instead, as a cup that is dipped into a basin.
    /// </summary>
    private void Draggable_OnPointerUp(UpInputData release)
    {
        bool isDrunkUp = shouldAutoChangeAmount && autoChangeAmountBy < 0;
        if (isDrunkUp || !_draggable!.IsDropped) return;
        if (IsEmpty)
        {
            SocketBase? mouth = FindMouthBelow(_draggable, vessel => !vessel.IsEmpty && vessel.maxVolume > maxVolume);
            VesselAt(mouth)?.PourAllInto(this);
        }
        else
        {
            // A place that has taken the vessel only stores it, unless that is a place inside the other vessel, such as a pot.
            bool isPutAway = _draggable.HasParent();
            SocketBase? mouth = FindMouthBelow(_draggable, vessel => !vessel.IsFull && (!isPutAway || IsIn(vessel)));
            if (VesselAt(mouth) is { } other) PourAllInto(other, mouth);
        }
    }

    /// <summary>
    /// Empties the vessel into the pot that has taken it. It may have been let go so high above the pot that no mouth was found below.
    /// </summary>
    private void Handler_OnReceivedBySocket(Socket place)
    {
        if (_filled is not null || IsEmpty || !_draggable!.IsDropped || place.GetComponentAbove<Draggable>() is not { } carrier) return;
        SocketBase? mouth = WholeFurniture.FindPartsOf<Socket>(carrier).FirstOrDefault(each => VesselAt(each) is { IsFull: false });
        if (VesselAt(mouth) is { } pot) PourAllInto(pot, mouth);
    }

    /// <summary>Whether this vessel is inside a pot.</summary>
    private bool IsIn(LiquidItem pot) => pot.GetComponentAbove<Draggable>() is { } carrier && this.IsChildOf(carrier);

    /// <summary>Begins to empty this vessel into another one.</summary>
    /// <param name="mouth">The other vessel's mouth, above which the stream is seen; null for no stream.</param>
    private void PourAllInto(LiquidItem vessel, SocketBase? mouth = null)
    {
        _filled = vessel;
        this.PlayHere(pouringSound);
        DispatchPourStart(vessel.Transform);
        if (mouth is null || _stream is null) return;
        PutPsBackInSelf();
        _stream.FallInto(vessel, mouth.Transform.PositionXY);
        if (tintEntity) _stream.ChangeColor(currentColor);
        _stream.Play();
    }

    /// <summary>Finds the mouth of the nearest vessel over which a thing was let go.</summary>
    /// <param name="isMeant">Tells which vessels count.</param>
    private SocketBase? FindMouthBelow(Draggable thing, Predicate<LiquidItem> isMeant)
    {
        Vector2 middle = thing.Middle;
        BlockerHits under = thing.GetBlockersUnderMe(middle, 0, 0, isDrag: false, Vector2.Zero);
        return under.Blockers.GetSortedBlockers<Zone>().Where(zone => zone.zoneCollider.Contains(middle))
            .SelectMany(zone => zone.Sockets)
            .Where(mouth => VesselAt(mouth) is { } vessel && vessel != this && isMeant(vessel) && IsOver(vessel))
            .MinBy(mouth => Vector2.Distance(VesselAt(mouth)!.Transform.PositionXY, middle));

        // A mouth reaches a little to the sides. A thing that is there, and as low as the vessel, was only put down beside it.
        bool IsOver(LiquidItem vessel)
        {
            if (vessel._draggable?.draggableCollider is not { Bounds: var outline }) return true;
            bool isBetweenSides = outline.Min.X < middle.X && middle.X < outline.Max.X;
            return isBetweenSides || thing.GetLowestPoint > outline.Center.Y;
        }
    }

    /// <summary>Goes on to empty the vessel into the other one, if it does so.</summary>
    /// <param name="seconds">The time that has passed. <see cref="POUR_OUT_SECONDS"/> or more ends the pouring at once.</param>
    private void PourOut(float seconds)
    {
        if (_filled is null) return;
        float flow = 0; // none if the other vessel is gone
        if (_filled.OrNone() is { } vessel)
        {
            float mostFlow = vessel.maxVolume * seconds / POUR_OUT_SECONDS;
            flow = vessel.ChangeAmountInternal(MathF.Min(amount, mostFlow), currentColor, force: false);
        }
        Amount -= flow;
        ShowTop();
        if (HasFlowed(flow) && !IsEmpty) return;
        EndStream();
        DispatchPourEnd(_filled.OrNone()?.Transform);
        _filled = null;
        if (constantColor) StartAutoFill(); // a vessel that never runs out fills up again
    }
}
