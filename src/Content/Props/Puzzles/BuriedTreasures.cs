using Content.Games;
using static Content.Pictures.Harbour;
using static Content.Pictures.PirateBay;

namespace Content.Puzzles;

/// <summary>A red cross on a beach. Whoever digs there finds a chest full of jewels; its lid buries it again.</summary>
public static class BuriedTreasures
{
    public static void AddBuriedTreasure(this Stage room, float x, float y)
    {
        Piece place = room.Stand("Buried treasure", x, y);
        Piece cross = place.Thing("Cross").Layers(SandCross);
        Piece lid = place.Thing("Lid").Layers(TreasureBuried, SandHeap);
        Piece shut = place.Thing("Shut chest").Layers(TreasureClosed);
        Piece open = place.Thing("Open chest").Layers(TreasureOpenBack);
        open.Thing("Gold", 0, -30).Layers(TreasureGold).GivesJewels();
        open.Put(TreasureOpenFront);

        ActionGameObjectAnimator digging = place.FlipBook(cross, lid, shut, open).Looping();
        foreach (Piece sandy in new Piece[] { cross, lid })
        {
            foreach (Moment dug in new Moment[] { sandy.Pressed(), sandy.DugUp(sandy.Outline) })
                dug.Sounds(Sounds.Playground.Dig).Puffs(Puff.Sand, 0, -10).Does(digging.Execute);
        }
        foreach (Moment opened in new Moment[] { shut.Pressed(), shut.Unlocked() })
            opened.Sounds(Sounds.Door.LidOpen).Sounds(Sounds.Magic.Success).Puffs(Puff.Sparkles, 0, -70).Does(digging.Execute);
        open.TouchArea(0, -96, 150, 50).Pressed().Sounds(Sounds.Door.LidClose).Puffs(Puff.Sand, 0, -10).Does(digging.Execute);
    }
}
