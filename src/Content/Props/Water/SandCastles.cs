using static Content.Pictures.SeaBed;

namespace Content.Water;

/// <summary>A sand castle. It crumbles at a touch, and is built up again at the next.</summary>
public static class SandCastles
{
    private const string CASTLE = "Sand castle";

    private static readonly Fitting _crumbling = Fitting.AtEachVisit<CorvelleFirstCastle>(CASTLE, (castle, _) =>
    {
        castle.sprites = [Castle1, Castle2, Castle3, Castle4];
        castle.sound = Sounds.SeaBed.SandcastleCrumbles;
        castle.rewindSound = Sounds.SeaBed.SandcastleRises;
    });

    public static void AddSandCastle(this Stage room, float x, float y) =>
        room.AddFurniture(CASTLE, x, y, shadowRadius: 116).Put(Castle1).FindableAs(CASTLE).Pressed().Puffs(Puff.Sand, 0, -40);
}
