using Content.Cooking;
using Content.Lights;
using static Content.Pictures.Ballroom;

namespace Content;

/// <summary>The buffet, with a cake and a bowl of punch that never run out. A mouse lives in the cake.</summary>
internal static class BallroomBuffet
{
    public static readonly ToyKind Punch =
        Glassware.Glass with { Height = 52, SetUp = Glassware.Glass.SetUp + (toy => toy.Holds(Drinks.BerryJuice)) };

    // On the buffet, from the middle of its foot.
    private const float TOP_Y = -118;
    private const float CAKE_X = -130;
    private const float PUNCH_X = 30;

    private static readonly Asset<GameObject> _slice = Foods.Shortcake.Template("Slice of ball cake");
    private static readonly Asset<GameObject> _punch = Punch.Template("Glass of punch");

    /// <summary>Adds the buffet and its host, who steps down from behind it when a dance begins.</summary>
    public static void AddBuffet(this Stage room, float x, float y, Switch dancing)
    {
        Holder behindPunch = room.AddFurniture("Behind the buffet", x + PUNCH_X, y - 34).AddStandingPlace(0, -110);
        behindPunch.AddPerson(BallroomPeople.Cornelius);
        behindPunch.LetsGoAt(dancing.TurnedOn);

        Piece buffet = room.AddFurniture("Buffet", x, y, shadowRadius: 220).Layers(Buffet).WobblesWhenPressed(Sounds.Tap.Wood);
        Piece mouse = buffet.Put(Icons.MouseFace, CAKE_X, TOP_Y - 96).ScaledToHeight(46);
        buffet.AddGroup("Ball cake", CAKE_X, TOP_Y).Layers(BallCake).Dispenses(_slice).Wobbles().Sounds(Sounds.Tap.Plop)
            .Peeks(mouse, 0, -52).Sounds(Sounds.Animal.Mouse);
        buffet.AddGroup("Punch bowl", PUNCH_X, TOP_Y).Layers(PunchBowl).Scaled(0.9f).Dispenses(_punch).Wobbles()
            .Sounds(Sounds.Water.Pouring);
        buffet.FillsCupsWith(Drinks.BerryJuice, PUNCH_X, TOP_Y - 60, width: 130, height: 140);

        // Fruit that is let go over the punch bowl stays there, three pieces at most.
        buffet.AddContainer(PUNCH_X, TOP_Y - 40, width: 90, reachAbove: 80).TakesOnly(Fruits.Press).Capacity(3).DropsOldestWhenFull()
            .ReceivesWithSound(Sounds.Tap.Plop)
            .GivenByFinger.Puffs(Puff.Drops, 0, -20);

        // The board is in front of cake and punch, because no finger could reach things that lie behind them.
        Surface front = buffet.AddShelf(left: -210, right: 210, y: TOP_Y).MadeOf(Grounds.Wood);
        front.AddToy(Foods.Cupcake, -40);
        front.AddToy(Foods.Doughnut, 96);
        Toy candles = front.AddToy(CandlestickOff, Stuff.Metal, 160);
        Switch burning = candles.ShinesAs(CandlestickOn);
        candles.LightsOthers(burning, 0, -140); // the position of its flames
    }

    /// <summary>Makes whoever is in a place step down from it at a moment.</summary>
    private static void LetsGoAt(this Holder place, Moment moment)
    {
        Socket socket = place.Socket;
        moment.Event.WireCall(() => socket.TryToRemoveAll(drop: true, supressWarnings: true));
    }
}
