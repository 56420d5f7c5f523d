using static Content.Pictures.Playroom;

namespace Content.Art;

/// <summary>An easel, and the stamp that prints on it.</summary>
public static class Easels
{
    private static readonly Asset<SocketTag> _stamped = SocketTagValues.DefineTag("STAMP");

    public static void AddEasel(this Stage room, float x, float y)
    {
        Piece easel = room.Stand("Easel", x, y, shadow: 90).Layers(Easel);
        Piece prints = easel.Put(Prints1);
        easel.Answers(Sounds.Tap.Rustle);
        var paper = new Holder(easel.Thing("Paper", 0, -150), Board.Box(0, -50, 148, 100), _stamped);
        paper.Sounding(Sounds.Tap.Plop).Given.Cycles(prints, Prints1, Prints2, Prints3, Prints4, Prints5).Wobbles(easel);

        Surface ledge = easel.Shelf(-96, 96, -104);
        ledge.Toy(Icons.Crayon, Stuff.Wood, 14, high: 40).ShadowMoved(-10, 0);
        ledge.Toy(Stamp, Stuff.Wood, 66).Stamps(_stamped).Wobbles();
    }
}
