using Content.Ways;
using static Content.Pictures.Lift;

namespace Content;

/// <summary>The lift of the town house. It goes from the arcade up to the club, the salon and the roof.</summary>
internal static class TownHouseLift
{
    private const float FOOT_Y = 600; // of the lift's doors, on each floor

    // From the lowest floor up: the place, the x of the lift there, the floor's button while it is off and while it is lit, and the picture
    // on the display.
    private static LiftFloor[] Floors =>
    [
        new(Arcade.Definition, 4470, ButtonGamesOff, ButtonGamesOn, DisplayGames),
        new(Club.Definition, 3945, ButtonMusicOff, ButtonMusicOn, DisplayMusic),
        new(Salon.Definition, 174, ButtonHairOff, ButtonHairOn, DisplayHair),
        new(Roof.Definition, 215, ButtonRoofOff, ButtonRoofOn, DisplayRoof),
    ];

    public static void AddTownHouseLift(this Stage room, PlaceDefinition here) => room.AddLift(here, FOOT_Y, Floors);
}
