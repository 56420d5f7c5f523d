using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A little fairy who hides in one of several flowers, at each visit perhaps in another one. When the child looks into that flower, she
/// comes out, and stays for good.
/// </summary>
[Saved]
public class CorvelleTwoEntranceFairy : Prop
{
    public CrossSceneReference fairyGUI = null!; // the object in which the fairy waits out of sight
    public Clickable[] clickables = []; // the insides of the flowers: each is tapped when the child looks into that flower
    public bool hasbeenGenerated; // whether the fairy has been found

    private int _hidingPlace; // the index of the fairy's flower

    protected override void Start()
    {
        _hidingPlace = Chance.Range(0, clickables.Length);
        foreach (Clickable flower in clickables) WhenTapped(flower, () => LookInto(flower));
    }

    private void LookInto(Clickable flower)
    {
        bool isHidingPlace = flower == clickables[_hidingPlace];
        if (hasbeenGenerated || !isHidingPlace) return;
        LumaretGlisk? fairy = fairyGUI.GameObject.OrNone()?.GetComponentBelow<LumaretGlisk>(includeInactive: true);
        if (fairy != null) ComeOut(fairy, flower.Transform.Position);

        hasbeenGenerated = true; // even if the room has no fairy: there is nothing to look for then
        foreach (Clickable each in clickables) CalmDown(each);
        IsEnabled = false; // this component has nothing more to do
    }

    private static void ComeOut(LumaretGlisk fairy, Vector3 flowerPosition)
    {
        fairy.GameObject.IsActiveSelf = true;
        fairy.Transform.Position = flowerPosition;
        fairy.Fly();
    }

    /// <summary>Closes a flower, and stops the pollen that rises from it as long as the fairy is hidden.</summary>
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
