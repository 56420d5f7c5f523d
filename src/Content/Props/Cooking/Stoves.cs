using static Content.Pictures.Kitchen;
using Snap = Framework.Core.Sockets.ReceiveData.SnapAxisMode;

namespace Content.Cooking;

/// <summary>A stove under its hood, with two hobs. Whatever stands on one steams.</summary>
public static class Stoves
{
    /// <summary>What pots and pans react over.</summary>
    internal const string FLAMES = "Flames";

    public static (Holder Left, Holder Right) AddStove(this Stage room, float x, float y)
    {
        room.Thing("Hood", x, 268).Layers(Hood).Answers(Sounds.Kitchen.Steam);

        Piece stove = room.Stand("Stove", x, y, shadow: 100).Layers(Stove);
        Piece oven = stove.Thing("Oven").Glowing(0.5f).Layers(OvenGlow);
        Piece loaf = oven.Thing("Loaf", 0, -34);
        loaf.Put(Icons.Bread).High(48);
        oven.Layers(OvenClosed).TouchArea(0, -62, 180, 104).Pressed().Wobbles().Hops(loaf, height: 12)
            .Sounds(Sounds.Kitchen.Ding);

        stove.Thing("Knobs").TouchArea(0, -134, 190, 44).Pressed().Wobbles(stove).Sounds(Sounds.House.Ignite)
            .Puffs(Puff.Sparkles, 0, -170);
        stove.Lure(FLAMES, 0, -215, width: 170, height: 110);
        return (stove.AddHob(-48), stove.AddHob(50));
    }

    private static Holder AddHob(this Piece stove, float x)
    {
        stove.Thing("Flame", x, -159).Glowing().Layers(HobGlow);
        var hob = new Holder(stove.Thing("Hob", x, -160), Board.Box(0, -50, 96, 150), SocketTagValues.KITCHEN_STOVE);
        hob.WithoutPreview(); // the flames move the same picture
        Switch cooking = hob.Switch().Streams(Puff.Steam, 0, -70, perSecond: 1);
        return hob.Works(cooking).Snapping(Snap.PivotToSocket, Snap.BaseToSocket).Choosy();
    }
}
