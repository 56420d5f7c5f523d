using Content.Vehicles;
using static Content.Pictures.Roof;

namespace Content;

/// <summary>The helicopter on the roof, and the pigeon that would like to be its pilot.</summary>
internal static class RoofHelipad
{
    public static void AddRoofHelipad(this Stage room)
    {
        room.AddHelipad(2525, 680, deskX: 3055, deskY: 616).PilotSeat.Person(RoofPeople.Pilot);
        room.Toy(PigeonPilot, Stuff.Plush, 2152, 728).Doll();
    }
}
