using Content.Cooking;
using static Content.Pictures.Stable;

namespace Content.Castle;

/// <summary>
/// Stalls for horses, each with a door and a rack of hay. The horse in the stall with a carrot on its sign wishes for every carrot that
/// is carried about.
/// </summary>
public static class HorseStalls
{
    public static readonly Asset<GameObject> Hay = Toy.FoodTemplate("Castle hay", Pictures.Farm.HayBunch, height: 60);

    private const string WISH = "Wish for a carrot"; // the name by which the wish is found at each visit

    // Shows the wish while a finger holds a carrot. Nothing reads this field, since Fitting finds it by itself.
    private static readonly Fitting _wishing = Fitting.AtEachVisit<CorvelleThreeCustomInputEvents>(WISH, (wish, props) =>
    {
        ActionGameObjectActivator bubble = props.Find<ActionGameObjectActivator>(WISH);
        wish.OnPointerGot_WantedObject.Wire(bubble.Execute);
        wish.OnPointerReleased_WantedObject.Wire(bubble.Revert);
    });

    /// <summary>Makes a carrot that the horse wishes for when a finger picks it up.</summary>
    public static Toy NewCarrot(float height)
    {
        Toy carrot = Foods.Carrot.New(height);
        carrot.GameObject.Layer = LayerTable.CHARACTER_INTERACTIVE; // the wish takes what is in this layer for a carrot
        return carrot;
    }

    /// <summary>Adds a stall, which is 320 pixels wide.</summary>
    /// <returns>The place of the horse.</returns>
    public static Holder AddHorseStall(this Stage room, string name, float x, float y, Picture sign)
    {
        Piece stall = room.AddFurniture(name, x, y, shadowRadius: 160).Layers(StallBack);
        stall.AddGroup("Sign", 0, -296).Layers(sign).Pressed().Spins().Sounds(Sounds.Tap.Wood);
        stall.AddGroup("Hay rack", 100, -185).TouchArea(0, 0, width: 76, height: 100).Dispenses(Hay).Sounds(Sounds.Tap.Rustle);
        Holder place = stall.AddHorsePlace(-24, -12);
        stall.AddGroup("Stall door").AddDoor(StallDoorClosed, StallDoorOpen, sounds: new(Sounds.Door.Gate, Sounds.Door.Gate));
        stall.Put(StallFront).IgnoredByFingers();
        return place;
    }

    /// <summary>Adds a stall with a carrot on its sign.</summary>
    /// <returns>The place of the horse.</returns>
    public static Holder AddCarrotStall(this Stage room, string name, float x, float y)
    {
        Holder place = room.AddHorseStall(name, x, y, StallSignCarrot);
        Piece stall = Piece.Wrap(place.Transform.Parent!.GameObject);

        // The bubble is seen only if two things are true: there is a horse in the stall, and a finger holds a carrot.
        Piece wishes = stall.AddGroup("Wishes", 106, -250);
        place.TurnsOnWhileFull(stall.AddSwitch().Shows(wishes));
        Piece bubble = wishes.AddGroup("Bubble").Layers(WishCarrot).Scaled(0.84f);
        Switch wish = stall.AddSwitch().Shows(bubble);
        wish.TurnedOn.Wobbles(bubble).Sounds(Sounds.Animal.Horse, volume: 0.5f);
        Fittings.MakeFindable(wish.State, WISH);
        return place;
    }

    /// <summary>Adds a place for one horse. The position is where its hoofs are.</summary>
    internal static Holder AddHorsePlace(this Piece furniture, float x, float y) =>
        new Holder(furniture.AddGroup("Horse's place", x, y), Board.Box(0, -120, width: 250, height: 280), CastleHorses.Standing)
            .HoldsByTheFoot().ReceivesWithSound(Sounds.Handling.Snap);
}
