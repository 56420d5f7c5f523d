using Content.Cooking;
using Content.Lights;
using static Content.Pictures.Ballroom;

namespace Content;

/// <summary>The buffet, with a cake and a bowl of punch that never run out. A mouse lives in the cake.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. On furniture, they count from where that stands or
/// hangs, and parts that are added later are drawn in front.
/// </remarks>
internal static class BallroomBuffet
{
    public static readonly ToyKind Punch =
        Glassware.Glass with { Height = 52, Powers = Glassware.Glass.Powers + (toy => toy.Holds(Drinks.BerryJuice)) };

    // On the buffet, from the middle of its foot.
    private const float TOP_Y = -118;
    private const float CAKE_X = -130;
    private const float PUNCH_X = 30;

    private static readonly Asset<GameObject> _slice = Foods.Shortcake.Template("Slice of ball cake");
    private static readonly Asset<GameObject> _punch = Punch.Template("Glass of punch");

    /// <summary>Adds the buffet and its host, who steps down from behind it when a dance begins.</summary>
    public static void AddBuffet(this Stage room, float x, float y, Switch dancing)
    {
        Holder host = room.Stand("Behind the buffet", x + PUNCH_X, y - 34).StandingPlace(0, -110);
        host.Person(BallroomPeople.Cornelius);
        Socket place = host.Socket;
        dancing.TurnedOn.Event.WireCall(() => place.TryToRemoveAll(drop: true, supressErrors: true));

        Piece buffet = room.Stand("Buffet", x, y, shadow: 220).Layers(Buffet).Answers(Sounds.Tap.Wood);
        Piece mouse = buffet.Put(Icons.MouseFace, CAKE_X, TOP_Y - 96).High(46);
        buffet.Thing("Ball cake", CAKE_X, TOP_Y).Layers(BallCake).Dispenses(_slice).Wobbles().Sounds(Sounds.Tap.Plop)
            .Peeks(mouse, 0, -52).Sounds(Sounds.Animal.Mouse);
        buffet.Thing("Punch bowl", PUNCH_X, TOP_Y).Layers(PunchBowl).Scaled(0.9f).Dispenses(_punch).Wobbles().Sounds(Sounds.Water.Pouring);
        buffet.HoldsPlenty(Drinks.BerryJuice, PUNCH_X, TOP_Y - 60, width: 130, height: 140);

        // Fruit that is let go over the punch bowl stays there, three pieces at most.
        buffet.Container(PUNCH_X, TOP_Y - 40, width: 90, reach: 80).Taking(Fruits.Press).Capacity(3).Swapping().Sounding(Sounds.Tap.Plop)
            .GivenByFinger.Puffs(Puff.Drops, 0, -20);

        // The board is in front of cake and punch: what landed behind them could not be taken again.
        Surface front = buffet.Shelf(left: -210, right: 210, y: TOP_Y).MadeOf(Grounds.Wood);
        front.Toy(Foods.Cupcake, -40);
        front.Toy(Foods.Doughnut, 96);
        Toy candles = front.Toy(CandlestickOff, Stuff.Metal, 160);
        Switch burning = candles.ShinesAs(CandlestickOn);
        candles.PassesOn(burning, 0, -140); // the position of its flames
    }
}
