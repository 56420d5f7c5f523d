using Framework.Actions;

namespace Framework.Custom;

/// <summary>Figureheads that take turns at a ship's bow: one fades into the next.</summary>
public class CorvelleFirstFigureheadChanger : Prop
{
    public const string LANTERN = "Lantern_01"; // in the name of one whose first child is its light

    private const float FADE_SECONDS = 1;

    public int figureheadIndex;
    public List<Transform> figureheads = [];

    private readonly Dictionary<Transform, ActionModuleSpriteTint> tinter = []; // each its own, or a new fade would stop the last

    public void ChangeFigurehead()
    {
        foreach (Transform figurehead in figureheads) figurehead.GetComponent<Collider2D>()?.IsEnabled = false;

        Transform old = figureheads[figureheadIndex];
        TinterOf(old).Revert(old, FADE_SECONDS, 0);
        if (old.GetComponent<ActionSpriteAnimator>() is { } film) film.Display(0, 0);
        else old.GetComponent<ActionGameObjectSwap>()?.Revert();
        SetLight(old, false);

        figureheadIndex = (figureheadIndex + 1) % figureheads.Count;
        Transform next = figureheads[figureheadIndex];
        TinterOf(next).Execute(next, FADE_SECONDS, 0);
        next.GetComponent<CircleCollider2D>()?.IsEnabled = true;
        SetLight(next, true);
    }

    private static void SetLight(Transform figurehead, bool isLit)
    {
        if (figurehead.Name.Contains(LANTERN)) figurehead.GetChild(0).GameObject.IsActiveSelf = isLit;
    }

    private ActionModuleSpriteTint TinterOf(Transform figurehead) =>
        tinter.TryGetValue(figurehead, out ActionModuleSpriteTint? own) ? own
        : tinter[figurehead] = new(Color.White, Color.White.WithAlpha(0), recursive: true);
}
