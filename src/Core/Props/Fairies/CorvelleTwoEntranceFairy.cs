using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A fairy who hides in one of several flowers, until somebody looks into that one.</summary>
[Saved]
public class CorvelleTwoEntranceFairy : Prop
{
    public CrossSceneReference fairyGUI = null!; // what she waits in, out of sight
    public Clickable[] clickables = []; // the flowers
    public bool hasbeenGenerated; // she was found

    private Transform? fairy;
    private int randomIndex;

    protected override void Start()
    {
        randomIndex = Chance.Range(0, clickables.Length);
        foreach (Clickable flower in clickables) WhenTapped(flower, () => Clickable_onPointerTap(flower));
    }

    private void Clickable_onPointerTap(Clickable flower)
    {
        if (hasbeenGenerated || flower != clickables[randomIndex]) return;
        fairy = fairyGUI.GameObject.OrNone()?.GetComponentBelow<LumaretGlisk>(includeInactive: true)?.Transform ?? fairy;
        if (fairy != null) ComeOut(fairy, flower.Transform.Position);

        hasbeenGenerated = true;
        foreach (Clickable each in clickables) CalmDown(each);
        IsEnabled = false;
    }

    private static void ComeOut(Transform fairy, Vector3 from)
    {
        fairy.GameObject.IsActiveSelf = true;
        fairy.Position = from;
        fairy.GetComponent<LumaretGlisk>()?.Fly();
    }

    private static void CalmDown(Clickable flower)
    {
        if (flower.GetComponentBelow<ActionSpriteAnimator>(includeInactive: true) is { } petals)
        {
            petals.Pause();
            petals.Revert();
        }
        flower.GetComponentBelow<ActionParticleSystemControl>(includeInactive: true)?.Revert();
    }
}
