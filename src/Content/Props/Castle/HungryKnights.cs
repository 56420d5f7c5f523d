using static Content.Pictures.CastleKitchen;

namespace Content.Castle;

/// <summary>A suit of armour with somebody in it, who hears every bite that is taken in the room, and would like one, too.</summary>
public static class HungryKnights
{
    private const string KNIGHT = "Hungry knight";
    private const string HEARS = "Hungry knight/Hears";
    private const float LISTENS_FOR = 4; // seconds
    private const float FEELS_IT_AFTER = 0.6f; // seconds

    private static readonly Fitting _ears = Fitting.Of<CorvelleThreeFoodEventDetection>(KNIGHT, (ears, props) =>
    {
        ears.OnFoodConsuming.Wire(props.Find<ActionGameObjectActivator>(HEARS).Execute);
        props.ForEach<SimpleSpawner>(maker => maker.OnItemSpawned += ears.ListenTo);
    });

    public static void AddHungryKnight(this Stage room, float x, float y)
    {
        Piece knight = room.Stand(KNIGHT, x, y, shadow: 90).Marked(KNIGHT);
        knight.Put(KnightBody).Answers(Sounds.Tap.Metal);
        Piece head = knight.Thing("Head", 0, -216);
        Piece shut = head.Put(KnightHeadClosed);
        Piece open = head.Put(KnightHeadOpen);
        Piece hungry = head.Put(KnightHeadHungry);
        Piece wish = knight.Put(KnightBubble, 124, -320);

        Switch wishing = knight.Switch().Shows(hungry).Shows(wish);
        Switch listening = knight.Switch().Hides(shut).Shows(open);
        listening.TurnedOn.Sounds(Sounds.CastleKitchen.Visor).After(FEELS_IT_AFTER).TurnsOn(wishing);
        listening.TurnedOff.TurnsOff(wishing);

        // Each bite keeps his visor up, and only the first one opens it.
        Switch hears = knight.Switch();
        hears.TurnedOn.Does(listening.OnlyChanges().Execute).After(LISTENS_FOR).TurnsOff(listening);
        Fittings.Mark(hears.State, HEARS);
        head.TouchArea(0, -60, 120, 130).Pressed().Wobbles().TurnsOn(hears);

        // What he is fed grows back at home.
        Holder mouth = knight.Thing("Mouth", 0, -200).Bin(0, 0, width: 150, reach: 170).Taking(SocketTagValues.CONSUME_FOOD)
            .Sounding(Sounds.Food.Gulp[0]);
        mouth.Given.TurnsOn(hears).Hops(head, height: 16).Puffs(Puff.Hearts, 0, -60);
    }
}
