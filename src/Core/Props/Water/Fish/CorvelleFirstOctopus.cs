namespace Framework.Custom;

/// <summary>An octopus. What it does at a touch is wired to its clickable.</summary>
public class CorvelleFirstOctopus : Prop
{
    public List<Sprite> upperTentacleSprites = []; // not read

    private Clickable? clickable;

    protected override void Start() => WhenPressed(clickable = GetComponent<Clickable>(), Clickable_onPointerDown);

    private void Clickable_onPointerDown() { }
}
