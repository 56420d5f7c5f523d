using Content.Shops;
using static Content.Pictures.Station;

namespace Content.Railway;

/// <summary>The trolleys of a station, on which luggage is pushed about.</summary>
public static class LuggageTrolleys
{
    /// <summary>Adds a trolley to push about, which takes along whatever is put on it.</summary>
    /// <returns>The holder for luggage on the trolley, and the holder for one person among the luggage.</returns>
    public static (Holder Load, Holder Rider) AddLuggageTrolley(this Stage room, float x, float y)
    {
        Toy trolley = room.AddToy(LuggageTrolleyBack, Stuff.Metal, x, y).Named("Luggage trolley")
            .PushedAt(126) // the x of somebody who holds the handle
            .Carries(LuggageTrolleyFront, bottom: -28, SocketBase.UNLIMITED);
        Piece leftWheel = trolley.Look.Put(LuggageTrolleyWheel, -62, -10);
        Piece rightWheel = trolley.Look.Put(LuggageTrolleyWheel, 56, -10);
        trolley.Refit().Bulky().SoundsWhenTapped(Sounds.Tap.Rattle);
        trolley.PickedUp.Spins(leftWheel, turns: 4, seconds: 2).Spins(rightWheel, turns: 4, seconds: 2);
        Holder load = trolley.Inside.TakesOnly(SocketTagValues.SHELF);
        return (load, load.AddHidingPlaceAmongThings(0, -20, bottom: 10));
    }
}
