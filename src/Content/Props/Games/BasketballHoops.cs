using static Content.Pictures.Playground;

namespace Content.Games;

/// <summary>A hoop, and the balls that score in it.</summary>
public static class BasketballHoops
{
    private static readonly Asset<SocketTag> _hoop = SocketTagValues.DefineTag("HOOP");

    public static void AddBasketballHoop(this Stage room, float x, float y)
    {
        Piece post = room.Stand("Hoop", x, y, shadow: 60).Layers(BasketballHoopBack).SnowCap(-84, 84, -454);
        _ = new Holder(post.Thing("Ring", 0, -296), Board.Box(0, -60, 170, 190), _hoop);
        post.Layers(BasketballHoopFront).TouchArea(0, -356, 184, 200).Answers(Sounds.Tap.Rattle)
            .Edge(0, -128, 256).Pressed().Wobbles(post).Sounds(Sounds.Tap.Metal);
    }

    /// <summary>Let go over a hoop, it falls through and is cheered.</summary>
    public static Toy Scores(this Toy ball)
    {
        ball.Stamps(_hoop).Sounds(Sounds.Magic.Success).Puffs(Puff.Confetti, 0, -40);
        return ball;
    }
}
