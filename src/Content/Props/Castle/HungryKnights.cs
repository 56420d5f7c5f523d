using static Content.Pictures.CastleKitchen;

namespace Content.Castle;

/// <summary>A suit of armour with a knight in it, who hears every bite that is taken in the room, and wishes for one, too.</summary>
public static class HungryKnights
{
    // The names by which the knight is found at each visit, and what each bite turns on.
    private const string KNIGHT = "Hungry knight";
    private const string HEARS = "Hungry knight/Hears";

    private const float LISTENING_SECONDS = 4; // for which the visor stays up after a bite
    private const float WISH_DELAY = 0.6f; // seconds from the moment in which he lifts the visor until he wishes for a bite

    // Lets the knight hear every bite in the room. Nothing else reads this field: the game finds it by its type, and runs it at each visit
    // of a place with a knight.
    private static readonly Fitting _ears = Fitting.AtEachVisit<CorvelleThreeFoodEventDetection>(KNIGHT, (ears, props) =>
    {
        ears.OnFoodConsuming.Wire(props.Find<ActionGameObjectActivator>(HEARS).Execute);
        props.ForEach<SimpleSpawner>(spawner => spawner.OnItemSpawned += ears.ListenTo); // for food that is made during the visit
    });

    /// <summary>Adds the knight with his foot at this position.</summary>
    public static void AddHungryKnight(this Stage room, float x, float y)
    {
        Piece knight = room.AddFurniture(KNIGHT, x, y, shadowRadius: 90).FindableAs(KNIGHT);
        knight.Put(KnightBody).WobblesWhenPressed(Sounds.Tap.Metal);
        Piece head = knight.AddGroup("Head", 0, -216);
        Piece shutVisor = head.Put(KnightHeadClosed);
        Piece openVisor = head.Put(KnightHeadOpen);
        Piece hungryFace = head.Put(KnightHeadHungry);
        Piece wishBubble = knight.Put(KnightBubble, 124, -320);

        Switch wishing = knight.AddSwitch().Shows(hungryFace).Shows(wishBubble);
        Switch listening = knight.AddSwitch().Hides(shutVisor).Shows(openVisor);
        listening.TurnedOn.Sounds(Sounds.CastleKitchen.Visor).After(WISH_DELAY).TurnsOn(wishing);
        listening.TurnedOff.TurnsOff(wishing);

        // Every bite turns this on, also if it is on already. The first bite opens the visor. Each further one keeps it open longer,
        // because the wait until it shuts begins anew.
        Switch hearing = knight.AddSwitch();
        ActionConditions openVisorIfShut = listening.AddIdempotentAction();
        hearing.TurnedOn.Does(openVisorIfShut.Execute).After(LISTENING_SECONDS).TurnsOff(listening);
        FindableObjects.MakeFindable(hearing.State, HEARS);
        head.TouchArea(0, -60, width: 120, height: 130).Pressed().Wobbles().TurnsOn(hearing);

        // His mouth is a bin, so that what he has eaten comes back later to where it was at first.
        Holder mouth = knight.AddGroup("Mouth", 0, -200).AddBin(0, 0, width: 150, reachAbove: 170).TakesOnly(SocketTagValues.CONSUME_FOOD)
            .ReceivesWithSound(Sounds.Food.Gulp[0]);
        mouth.GivenByFinger.TurnsOn(hearing).Hops(head, height: 16).Puffs(Puff.Hearts, 0, -60);
    }
}
