using Content.Cooking;
using Content.Lights;
using static Content.Pictures.Ballroom;

namespace Content;

/// <summary>A cake of three tiers and a bowl of punch, which both never come to an end. Somebody lives in the cake.</summary>
internal static class BallroomBuffet
{
    private const float TOP = -118;

    private static readonly Asset<GameObject> _slice = Foods.Shortcake.Template("Slice of ball cake");
    public static readonly ToyKind Punch =
        Glassware.Glass with { High = 52, Powers = Glassware.Glass.Powers + (toy => toy.Holds(Drinks.BerryJuice)) };

    private static readonly Asset<GameObject> _punch = Punch.Template("Glass of punch");

    /// <summary>Adds it with its host, who leaves it for every dance.</summary>
    public static void AddBuffet(this Stage room, float x, float y, Switch dancing)
    {
        Holder host = room.Stand("Behind the buffet", x + 30, y - 34).StandingPlace(0, -110);
        host.Person(BallroomPeople.Cornelius);
        Socket place = host.Socket;
        dancing.TurnedOn.Event.WireCall(() => place.TryToRemoveAll(drop: true, supressErrors: true));

        Piece buffet = room.Stand("Buffet", x, y, shadow: 220).Layers(Buffet).Answers(Sounds.Tap.Wood);
        Piece mouse = buffet.Put(Icons.MouseFace, -130, TOP - 96).High(46);
        buffet.Thing("Ball cake", -130, TOP).Layers(BallCake).Dispenses(_slice).Wobbles().Sounds(Sounds.Tap.Plop)
            .Peeks(mouse, 0, -52).Sounds(Sounds.Animal.Mouse);
        buffet.Thing("Punch bowl", 30, TOP).Layers(PunchBowl).Scaled(0.9f).Dispenses(_punch).Wobbles().Sounds(Sounds.Water.Pouring);
        buffet.HoldsPlenty(Drinks.BerryJuice, 30, TOP - 60, width: 130, height: 140);
        buffet.Container(30, TOP - 40, width: 90, reach: 80).Taking(Fruits.Press).For(3).Swapping().Sounding(Sounds.Tap.Plop)
            .Given.Puffs(Puff.Drops, 0, -20);

        // In front of all that: what lands behind the cake could not be taken again.
        Surface front = buffet.Shelf(-210, 210, TOP).MadeOf(Grounds.Wood);
        front.Toy(Foods.Cupcake, -40);
        front.Toy(Foods.Doughnut, 96);
        Toy candles = front.Toy(CandlestickOff, Stuff.Metal, 160);
        candles.PassesOn(candles.ShinesAs(CandlestickOn), 0, -140);
    }
}
