using Framework.Actions;

namespace Framework.Custom;

/// <summary>Figureheads that take turns at a ship's bow: each call of <see cref="ChangeFigurehead"/> fades one into the next.</summary>
public class CorvelleFirstFigureheadChanger : Prop
{
    /// <summary>A figurehead with this in its name is a lantern. Its first child is its light, which is on while it is shown.</summary>
    public const string LANTERN_NAME = "Lantern_01";

    private const float FADE_SECONDS = 1;

    public int figureheadIndex; // the one that is shown
    public List<Transform> figureheads = [];

    // Each figurehead has its own fader, because a fader that begins a new fade stops the one before.
    private readonly Dictionary<Transform, ActionModuleSpriteTint> _faders = [];

    /// <summary>Shows the next figurehead in place of the present one.</summary>
    public void ChangeFigurehead()
    {
        foreach (Transform figurehead in figureheads) figurehead.GetComponent<Collider2D>()?.IsEnabled = false;
        Hide(figureheads[figureheadIndex]);
        figureheadIndex = (figureheadIndex + 1) % figureheads.Count;
        Show(figureheads[figureheadIndex]);
    }

    private void Hide(Transform figurehead)
    {
        FaderOf(figurehead).Revert(figurehead, FADE_SECONDS, outDelay: 0);

        // A figurehead that moves when it is touched has one of these. It returns to its first picture.
        if (figurehead.GetComponent<ActionSpriteAnimator>() is { } film) film.Display(newIndex: 0, newDirection: 0);
        else figurehead.GetComponent<ActionGameObjectSwap>()?.Revert();
        SetLight(figurehead, false);
    }

    private void Show(Transform figurehead)
    {
        FaderOf(figurehead).Execute(figurehead, FADE_SECONDS, inDelay: 0);
        figurehead.GetComponent<CircleCollider2D>()?.IsEnabled = true; // the touch area
        SetLight(figurehead, true);
    }

    private static void SetLight(Transform figurehead, bool isLit)
    {
        if (figurehead.Name.Contains(LANTERN_NAME)) figurehead.GetChild(0).GameObject.IsActiveSelf = isLit;
    }

    private ActionModuleSpriteTint FaderOf(Transform figurehead)
    {
        if (_faders.TryGetValue(figurehead, out ActionModuleSpriteTint? fader)) return fader;
        fader = new ActionModuleSpriteTint(executeColor: Color.White, revertColor: Color.White.WithAlpha(0), recursive: true);
        _faders[figurehead] = fader;
        return fader;
    }
}
