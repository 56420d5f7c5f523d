namespace Framework.Extensions;

// Pouring out: a vessel that is let go over another one empties itself into that, wherever it lands.
public partial class LiquidItem
{
    private const float POUR_OUT_SECONDS = 0.5f; // to fill the whole of the other vessel

    private LiquidItem? _receiver; // the vessel into which this one empties itself; null while it doesn't

    /// <summary>Whether this vessel empties by itself, since somebody is drinking it up.</summary>
    private bool IsBeingDrunkUp => shouldAutoChangeAmount && autoChangeAmountBy < 0;

    private void Draggable_OnPointerUp(UpInputData release)
    {
        if (IsBeingDrunkUp || !_draggable!.IsDropped) return;
        if (IsEmpty) DipIntoVesselBelow(_draggable);
        else PourIntoVesselBelow(_draggable);
    }

    /// <summary>Fills this empty vessel from the larger one over which it was let go, as a cup that is dipped into a basin.</summary>
    /// <param name="self">This vessel.</param>
    private void DipIntoVesselBelow(Draggable self)
    {
        SocketBase? mouth = FindMouthBelow(self, vessel => !vessel.IsEmpty && vessel.maxVolume > maxVolume);
        VesselAt(mouth)?.StartPouringOut(this, mouth: null);
    }

    /// <summary>Empties this vessel into the one over which it was let go.</summary>
    /// <param name="self">This vessel.</param>
    private void PourIntoVesselBelow(Draggable self)
    {
        // A place that has taken the vessel only stores it, unless that is a place inside the other vessel, such as a pot.
        bool isPutAway = self.HasParent();
        SocketBase? mouth = FindMouthBelow(self, vessel => !vessel.IsFull && (!isPutAway || IsIn(vessel)));
        if (VesselAt(mouth) is { } other) StartPouringOut(other, mouth);
    }

    /// <summary>
    /// Empties the vessel into the pot that has taken it. It may have been let go so high above the pot that no mouth was found below.
    /// </summary>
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
            bool isHigher = thing.FootY > outline.Center.Y;
            return isBetweenSides || isHigher;
        }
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
    /// <param name="seconds">The time that has passed. <see cref="POUR_OUT_SECONDS"/> or more ends the pouring at once.</param>
    private void ContinuePouringOut(float seconds)
    {
        if (_receiver is null) return;
        float poured = 0; // nothing if the other vessel was destroyed
        if (_receiver.OrNone() is { } receiver)
        {
            float limit = receiver.maxVolume * seconds / POUR_OUT_SECONDS;
            poured = receiver.AddLiquid(MathF.Min(amount, limit), currentColor, force: false);
        }
        Amount -= poured;
        ShowTop();
        if (HasFlowed(poured) && !IsEmpty) return;

        EndStream();
        DispatchPourEnd(_receiver.OrNone()?.Transform);
        _receiver = null;
        if (constantColor) StartAutoFill(); // a vessel that never runs out fills up again
    }
}
