using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>A frog that swallows whatever toy is dropped into its mouth. Some time later that is back at home.</summary>
public static class FrogBins
{
    private const string MOUTH = "Frog bin's mouth";
    private const string CHEWS = "Frog bin/Chews";
    private const float SWALLOWS_IN = 1.2f; // seconds
    private const int BEHIND_ALL = -1; // a toy that is swallowed is drawn at 0

    // What it refuses, it does not chew either.
    private static readonly Fitting _chewing = new(MOUTH, props =>
        props.Find<DraggableKiller>(MOUTH).OnCaught += props.Find<ActionGameObjectActivator>(CHEWS).Execute);

    public static void AddFrogBin(this Stage room, float x, float y)
    {
        Piece head = room.Stand("Frog's head", x, y);
        Piece hungry = head.Put(FrogBinBack);
        Piece eating = head.Put(FrogBinBackEating);
        head.GetOrAdd<SortingGroup>().SortingOrder = BEHIND_ALL;

        Piece frog = room.Stand("Frog bin", x, y, shadow: 92);
        Piece swirl = frog.Put(FrogBinSwirl1);
        frog.Always().Flickers(swirl, 0.08f, FrogBinSwirl1, FrogBinSwirl2, FrogBinSwirl3);
        frog.Put(FrogBinFront);
        frog.Pressed().Wobbles().Wobbles(head).Sounds(Sounds.Animal.Frog);

        Piece mouth = frog.Thing("Mouth", 0, -112).Marked(MOUTH);
        mouth.GameObject.AddTrigger(Board.Box(0, -18, 120, 56));
        DraggableKiller hunger = mouth.Add<DraggableKiller>();
        hunger.sound = Sounds.Food.Slurp;
        hunger.suckeSpeed = 0.5f / SWALLOWS_IN;
        hunger.ignoreDraggableWithTag = SocketTagValues.SANITARY_TRASHCAN;

        Switch chews = frog.Switch().Hides(hungry).Shows(eating).Shows(swirl);
        chews.Lasts(SWALLOWS_IN).Wobbles(head).Sounds(Sounds.Body.Hiccup);
        Fittings.Mark(chews.State, CHEWS);
    }
}
