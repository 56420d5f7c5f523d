using Content.Games;
using static Content.Pictures.Harbour;
using static Content.Pictures.PirateBay;

namespace Content.Puzzles;

/// <summary>
/// A red cross on a beach, with a treasure chest below. A child digs it out step by step, with a finger or a spade. A touch on the open lid
/// buries it again.
/// </summary>
public static class BuriedTreasures
{
    public static void AddBuriedTreasure(this Stage room, float x, float y)
    {
        Piece treasure = room.AddFurniture("Buried treasure", x, y);
        Piece cross = treasure.AddGroup("Cross").Layers(SandCross);
        Piece lidInSand = treasure.AddGroup("Lid").Layers(TreasureBuried, SandHeap);
        Piece shutChest = treasure.AddGroup("Shut chest").Layers(TreasureClosed);
        Piece openChest = treasure.AddGroup("Open chest").Layers(TreasureOpenBack);
        openChest.AddGroup("Gold", 0, -30).Layers(TreasureGold).GivesJewels();
        openChest.Put(TreasureOpenFront);

        Action showNextStep = treasure.AddPartStepAnimation(cross, lidInSand, shutChest, openChest).Looping().Execute;
        foreach (Piece sandy in new Piece[] { cross, lidInSand })
        {
            foreach (Moment dug in new Moment[] { sandy.Pressed(), sandy.DugUp(sandy.Outline) })
                dug.Sounds(Sounds.Playground.Dig).Puffs(Puff.Sand, 0, -10).Does(showNextStep);
        }
        foreach (Moment opened in new Moment[] { shutChest.Pressed(), shutChest.Unlocked() })
        {
            opened.Sounds(Sounds.Door.LidOpen).Sounds(Sounds.Magic.Success).Puffs(Puff.Sparkles, 0, -70)
                .Does(showNextStep);
        }
        Piece openLid = openChest.TouchArea(0, -96, width: 150, height: 50);
        openLid.Pressed().Sounds(Sounds.Door.LidClose).Puffs(Puff.Sand, 0, -10).Does(showNextStep);
    }
}
