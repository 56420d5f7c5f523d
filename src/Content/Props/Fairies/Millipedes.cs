using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>A millipede to ride, with two bare pairs of feet. He dances for each new sock.</summary>
public static class Millipedes
{
    private const float DANCES_FOR = 3.2f; // seconds
    private const float STEP = 0.2f; // seconds

    /// <param name="y">Of its feet.</param>
    public static void AddMillipede(this Stage room, float x, float y)
    {
        Piece millipede = room.Stand("Millipede", x, y, shadow: 150);
        Piece body = millipede.Put(Millipede1);
        Switch dance = millipede.Switch().Flickers(body, STEP, Millipede1, Millipede2);
        dance.Lasts(DANCES_FOR);
        millipede.Pulled().Wobbles(body).Sounds(Sounds.FairyChest.Patter);
        millipede.AddMouth(131, -84, width: 110, height: 100).WithoutPreview().Entered.Wobbles(body);
        millipede.Shelf(-150, 76, -74);
        foreach (float back in new float[] { -106, 10 })
            millipede.Seat(back, -74).Given.TurnsOn(dance).Sounds(Sounds.FairyChest.Patter);

        const float FEET = 84;
        Piece feet = millipede.Thing("Bare feet", FEET, 2);
        Zone reach = Holder.AddZone<Zone>(feet, Board.Box(0, -40, 170, 150));
        foreach (float foot in new float[] { 60, 108 })
        {
            Holder bare = new Holder(feet.Thing("Foot", foot - FEET), reach, KnittingSpiders.Feet)
                .ByTheFoot().Sounding(Sounds.Handle.Dress);
            bare.Given.TurnsOn(dance).Sounds(Sounds.FairyChest.Patter).Puffs(Puff.Hearts, 40, -110);
        }
    }
}
