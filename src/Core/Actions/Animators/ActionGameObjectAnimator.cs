namespace Framework.Actions;

/// <summary>
/// Shows one object of a list after another and hides the rest, such as the pages of a book. It can also show several neighbours of the
/// list at a time.
/// </summary>
[Saved]
public sealed class ActionGameObjectAnimator : ActionBaseAnimator
{
    public GameObject[] gameObjects = []; // null if a save file lacks them

    // These have no effect in a random order, which always shows one object only.
    public int additionalObjects; // how many objects after the current one are shown too; if negative, how many before it
    public bool additionalLoop; // at the end of the list, the additional objects go on with its first ones
    public bool crossFade; // objects fade in and out; they must all be active from the start
    public float crossFadeDuration = 0.25f; // seconds

    public override int AnimationStatesCount => gameObjects?.Length ?? 0;

    public override void Init()
    {
        if (AnimationStatesCount > 0) ShowCurrentFrame();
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
        if (!random && additionalObjects != 0) ShowWithNeighbours(index);
        else if (!random && crossFade) FadeTo(index);
        else ShowOnly(index);
    }

    private void ShowOnly(int index)
    {
        // An object that is shown already is hidden for a moment as well. This restarts whatever plays on it.
        GameObject current = gameObjects[index];
        foreach (GameObject frame in gameObjects) frame.OrNone()?.IsActiveSelf = false;
        current.OrNone()?.IsActiveSelf = true;
    }

    private void ShowWithNeighbours(int index)
    {
        int count = gameObjects.Length;
        int neighbours = Math.Abs(additionalObjects);
        bool goesRound = additionalLoop && neighbours < count - 1;
        for (int i = 0; i < gameObjects.Length; i++)
        {
            int distance = (i - index) * Math.Sign(additionalObjects); // negative on the side that is not shown
            if (distance < 0 && goesRound) distance += count;
            gameObjects[i].OrNone()?.IsActiveSelf = distance >= 0 && distance <= neighbours;
        }
    }

    private void FadeTo(int index)
    {
        using var renderers = new PooledList<SpriteRenderer>();
        for (int i = 0; i < gameObjects.Length; i++)
        {
            if (gameObjects[i] == null) continue;
            foreach (SpriteRenderer renderer in gameObjects[i].GetComponentsBelow(renderers.List, includeInactive: true))
                Fade(renderer, i == index ? 1 : 0);
        }
    }

    private void Fade(SpriteRenderer renderer, float alpha) => Tweens.Value(
        renderer,
        read: () => renderer.GetUnlitColor().A,
        to: alpha,
        seconds: crossFadeDuration,
        write: reached => renderer.SetUnlitColor(renderer.GetUnlitColor().WithAlpha(reached)));
}
