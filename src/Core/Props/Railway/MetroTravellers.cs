namespace Framework.Custom;

/// <summary>
/// The people who live on the metro. Each train brings them, and takes them along again, unless somebody has taken them out of it. Between
/// two trains, they sit here, switched off.
/// </summary>
public class MetroTravellers : Behaviour
{
    private IEnumerable<Socket> Places => Transform.Children.Select(place => place.GetComponent<Socket>()).OfType<Socket>();

    /// <summary>Puts them into free seats of the train. The first seat stays free for people who get in at this station.</summary>
    public IEnumerator IE_GetIn(IReadOnlyList<Socket> seats)
    {
        GameObject.IsActiveSelf = true;
        yield return Wait.NextFrame; // they have to be set up before they can sit down
        Move(Places, seats.Skip(1), _ => true);
        GameObject.IsActiveSelf = false;
    }

    /// <summary>Takes those who still sit in the train back to their places here.</summary>
    public void RideOn(IReadOnlyList<Socket> seats)
    {
        if (seats.Any(seat => seat.Elements.Any(LivesHere)))
        {
            GameObject.IsActiveSelf = true;
            Move(seats, Places, LivesHere);
        }
        GameObject.IsActiveSelf = false; // in any case, because IE_GetIn may just have switched this on
    }

    /// <summary>Moves people to free places. Those for whom there is none stay where they are.</summary>
    private static void Move(IEnumerable<Socket> from, IEnumerable<Socket> to, Func<SocketHandlerBase, bool> isMoved)
    {
        foreach (Socket oldPlace in from)
        {
            foreach (SocketHandlerBase traveller in oldPlace.Elements.Where(isMoved).ToArray())
            {
                if (!oldPlace.TryToRemove(traveller, drop: false)) continue;
                if (!TryToSeat(traveller, to)) oldPlace.TryToReceiveQuietly(traveller);
            }
        }
    }

    private static bool TryToSeat(SocketHandlerBase traveller, IEnumerable<Socket> places)
    {
        foreach (Socket place in places)
        {
            if (!place.IsFull && place.TryToReceiveQuietly(traveller)) return true;
        }
        return false;
    }

    /// <summary>Whether a passenger had their first place here.</summary>
    private bool LivesHere(SocketHandlerBase passenger)
    {
        if (passenger == null) return false;
        return DraggableBase.FindStored(passenger.GetComponent<Draggable>()?.OriginalParent)?.IsChildOf(this) == true;
    }
}
