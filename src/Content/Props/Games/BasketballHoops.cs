using static Content.Pictures.Playground;

namespace Content.Games;

/// <summary>A hoop, and what scores in it or in another goal.</summary>
public static class BasketballHoops
{
    private static readonly Asset<SocketTag> _hoop = SocketTagValues.DefineTag("HOOP");

    public static void AddBasketballHoop(this Stage room, float x, float y)
    {
        Piece post = room.Stand("Hoop", x, y, shadow: 60).Layers(BasketballHoopBack).SnowCap(-84, 84, -454);
        post.Goal("Ring", 0, -296, Board.Box(0, -60, 170, 190));
        post.Layers(BasketballHoopFront).TouchArea(0, -356, 184, 200).Answers(Sounds.Tap.Rattle)
            .Edge(0, -128, 256).Pressed().Wobbles(post).Sounds(Sounds.Tap.Metal);
    }

    /// <summary>Adds a box, in units from that point, where whatever <see cref="Scores"/> does so.</summary>
    internal static Holder Goal(this Piece post, string name, float x, float y, Rect box) =>
        new(post.Thing(name, x, y), box, _hoop);

    /// <summary>Let go over a hoop or in a goal, it falls on and is cheered.</summary>
    public static Toy Scores(this Toy ball)
    {
        ball.Stamps(_hoop).Sounds(Sounds.Magic.Success).Puffs(Puff.Confetti, 0, -40);
        return ball;
    }
}
