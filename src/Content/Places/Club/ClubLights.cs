using Content.Lights;
using static Content.Pictures.Club;

namespace Content;

/// <summary>All that shines in the club, and the switches for it.</summary>
internal static class ClubLights
{
    public static void PaintLights(this Backdrop scenery) => scenery.AddPaperLantern(1950);

    /// <returns>The component that measures how loud the music is. The coloured lamps shine to its beat.</returns>
    public static LoudnessAudioControlBase AddLights(this Stage room)
    {
        LightsAnimation[] bulbs = [room.AddBulbString(330, 26), room.AddBulbString(2842, 26, size: 0.8f)];
        room.AddStarLamp(430, 214);
        room.AddNeonNote(640, 210);
        room.AddLightSwitch(650, 328, bulbs);
        room.AddFloorLamp(3036, 606);
        room.AddColourPanel(2790, 236);

        Piece floor = room.AddGroup("Lights of the dance floor", ClubConcert.DANCE_FLOOR_X, ClubConcert.DANCE_FLOOR_Y)
            .Glowing().IgnoredByFingers();
        Piece[] floorLights = floor.PutEach(DanceFloorAWhite, DanceFloorBWhite, DanceFloorCWhite);
        return room.AddMusicLamps(ClubConcert.DANCE_FLOOR_X, 62, floorLights);
    }
}
