using Content.Cooking;
using static Content.Pictures.Ballroom;

namespace Content;

/// <summary>A cake of three tiers and a bowl of punch, which both never come to an end.</summary>
internal static class BallroomBuffet
{
    private const float TOP = -118;

    private static readonly Asset<GameObject> _slice = Toy.FoodTemplate("Slice of ball cake", Icons.Shortcake, high: 48);
    private static readonly Asset<GameObject> _punch = Toy.Template("Glass of punch", NewPunch);

    public static Toy NewPunch() => Glassware.NewGlass(high: 52).Holds(Drinks.BerryJuice);

    public static void AddBuffet(this Stage room, float x, float y)
    {
        room.Stand("Behind the buffet", x - 44, y - 34).Footing(0, 0).Person(BallroomPeople.Cornelius);
        Piece buffet = room.Stand("Buffet", x, y, shadow: 220).Layers(Buffet).Answers(Sounds.Tap.Wood);
        buffet.Thing("Ball cake", -130, TOP).Layers(BallCake).Dispenses(_slice).Wobbles().Sounds(Sounds.Tap.Plop);
        buffet.Thing("Punch bowl", 30, TOP).Layers(PunchBowl).Scaled(0.9f).Dispenses(_punch).Wobbles().Sounds(Sounds.Water.Pouring);
        Piece candles = buffet.Thing("Candlestick", 160, TOP);
        candles.AtNight().Works(candles.Lamp(CandlestickOff, CandlestickOn, 0, -110, glow: 0.5f));

        // In front of all that: what lands behind the cake could not be taken again.
        buffet.Shelf(-210, 210, TOP).MadeOf(Grounds.Wood).Food(Icons.Cupcake, -40, high: 40);
    }
}
