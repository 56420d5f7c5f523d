namespace Framework.Actions;

/// <summary>Shows one object of a list after another, or a moving window of them.</summary>
[Saved]
public sealed class ActionGameObjectAnimator : ActionBaseAnimator
{
    public GameObject[] gameObjects = [];
    public int additionalObjects; // shown ahead of the frame, or behind it if negative
    public bool additionalLoop; // the window goes round the end of the list
    public bool crossFade;
    public float crossFadeDuration = 0.25f;

    public override int AnimationStatesCount => gameObjects?.Length ?? 0;

    public override void Init()
    {
        if (AnimationStatesCount > 0) Display(-1, 0);
    }

    public override void Reset()
    {
        base.Reset();
        gameObjects = [];
    }

    public override void PushItem(object? item)
    {
        if (item.OrNone() is GameObject frame) gameObjects = [.. gameObjects ?? [], frame];
    }

    public override object? PopItem() => TakeLast(ref gameObjects);

    protected override void ShowFrame(int index)
    {
        if (!random && additionalObjects != 0) ShowWindow(index);
        else if (!random && crossFade) FadeTo(index);
        else ShowOnly(index);
    }

    // The frame itself goes off and on too, which restarts whatever plays on it.
    private void ShowOnly(int index)
    {
        GameObject shown = gameObjects[index];
        foreach (GameObject frame in gameObjects) frame.OrNone()?.IsActiveSelf = false;
        shown.OrNone()?.IsActiveSelf = true;
    }

    private void ShowWindow(int index)
    {
        int count = gameObjects.Length;
        int width = Math.Abs(additionalObjects);
        bool goesRound = additionalLoop && width < count - 1;
        for (int i = 0; i < gameObjects.Length; i++)
        {
            int steps = (i - index) * Math.Sign(additionalObjects);
            if (steps < 0 && goesRound) steps += count;
            gameObjects[i].OrNone()?.IsActiveSelf = steps >= 0 && steps <= width;
        }
    }

    private void FadeTo(int index)
    {
        using var renderers = new Scratch<SpriteRenderer>();
        for (int i = 0; i < gameObjects.Length; i++)
        {
            if (gameObjects[i] == null) continue;
            foreach (SpriteRenderer renderer in gameObjects[i].GetComponentsBelow(renderers.List, includeInactive: true))
                Fade(renderer, i == index ? 1 : 0);
        }
    }

    private void Fade(SpriteRenderer renderer, float alpha) => Tweens.Value(
        renderer, () => renderer.GetUnlitColor().A, alpha, crossFadeDuration,
        reached => renderer.SetUnlitColor(renderer.GetUnlitColor().WithAlpha(reached)));
}
