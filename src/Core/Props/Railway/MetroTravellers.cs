namespace Framework.Custom;

/// <summary>
/// Those who live on the metro. Each train brings them, and they ride on with it unless somebody has taken them out. Until the next
/// one they are switched off here.
/// </summary>
public class MetroTravellers : Behaviour
{
    private IEnumerable<Socket> Places => Transform.Children.Select(place => place.GetComponent<Socket>()).OfType<Socket>();

    /// <summary>They take seats that are free, but leave the first one to whoever gets in here.</summary>
    public IEnumerator IE_GetIn(IReadOnlyList<Socket> seats)
    {
        GameObject.IsActiveSelf = true;
        yield return Wait.NextFrame; // nobody sits down before they are awake
        Move(Places, seats.Skip(1), _ => true);
        GameObject.IsActiveSelf = false;
    }

    public void RideOn(IReadOnlyList<Socket> seats)
    {
        if (seats.Any(seat => seat.Elements.Any(LivesHere)))
        {
            GameObject.IsActiveSelf = true;
            Move(seats, Places, LivesHere);
        }
        GameObject.IsActiveSelf = false; // also if they were only just about to get in
    }

    private static void Move(IEnumerable<Socket> from, IEnumerable<Socket> to, Func<SocketHandlerBase, bool> who)
    {
        foreach (Socket left in from)
        {
            foreach (SocketHandlerBase traveller in left.Elements.Where(who).ToArray())
            {
                if (left.TryToRemove(traveller, drop: false) && !to.Any(place => !place.IsFull && place.TryToReceiveQuietly(traveller)))
                    left.TryToReceiveQuietly(traveller);
            }
        }
    }

    private bool LivesHere(SocketHandlerBase passenger) =>
        passenger != null && DraggableBase.FindStored(passenger.GetComponent<Draggable>()?.OriginalParent)?.IsChildOf(this) == true;
}
