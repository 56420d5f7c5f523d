using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>
/// A bin in the shape of a frog. It swallows each toy that is dropped into its mouth, and chews. Some time later, the toy comes back where
/// it was at first.
/// </summary>
public static class FrogBins
{
    // The names by which the bin's parts are found at each visit.
    private const string MOUTH = "Frog bin's mouth";
    private const string CHEWS = "Frog bin/Chews";

    private const float SWALLOWING_SECONDS = 1.2f;
    private const int BEHIND_ALL = -1; // sorting order: that of a toy that is being swallowed is 0

    /// <summary>
    /// Makes the frog chew whenever its mouth has caught something, but not when it refuses a thing. The game finds every
    /// <see cref="Fitting"/> that a field holds.
    /// </summary>
    private static readonly Fitting _chewing = new(MOUTH, props =>
        props.Find<DraggableKiller>(MOUTH).OnCaught += props.Find<ActionGameObjectActivator>(CHEWS).Execute);

    /// <summary>Adds the bin, with its foot at this position. A room can have only one.</summary>
    public static void AddFrogBin(this Stage room, float x, float y)
    {
        // The back of the head is furniture of its own, so that a toy that is being swallowed is between the head and the bin's front.
        Piece head = room.AddFurniture("Frog's head", x, y);
        Piece hungry = head.Put(FrogBinBack);
        Piece eating = head.Put(FrogBinBackEating);
        head.GetOrAdd<SortingGroup>().SortingOrder = BEHIND_ALL;

        Piece frog = room.AddFurniture("Frog bin", x, y, shadowRadius: 92);
        Piece swirl = frog.Put(FrogBinSwirl1); // shown only while the frog chews
        frog.Always().Animates(swirl, secondsEach: 0.08f, FrogBinSwirl1, FrogBinSwirl2, FrogBinSwirl3);
        frog.Put(FrogBinFront);
        frog.Pressed().Wobbles().Wobbles(head).Sounds(Sounds.Animal.Frog);

        Piece mouth = frog.AddGroup("Mouth", 0, -112).FindableAs(MOUTH);
        mouth.GameObject.AddTrigger(Board.Box(0, -18, width: 120, height: 56));
        DraggableKiller suction = mouth.Add<DraggableKiller>();
        suction.sound = Sounds.Food.Slurp;
        suction.suckeSpeed = DraggableKiller.SWALLOWING_PROGRESS / SWALLOWING_SECONDS;
        suction.ignoreDraggableWithTag = SocketTagValues.SANITARY_TRASHCAN; // the saved name says the opposite: only such toys are taken

        Switch chewing = frog.AddSwitch().Hides(hungry).Shows(eating).Shows(swirl);
        chewing.TurnsOffAfter(SWALLOWING_SECONDS).Wobbles(head).Sounds(Sounds.Body.Hiccup);
        FindableObjects.MakeFindable(chewing.State, CHEWS);
    }
}
