namespace Framework.Custom;

/// <summary>A tree that sheds leaves where it is touched.</summary>
public class CorvelleThreeTreeParticle : Prop
{
    protected override void Start() => WhenPressed(GetComponent<Clickable>(), Clickable_onPointerDown);

    private void Clickable_onPointerDown(Vector2 place)
    {
        ParticleSystem? leaves = GetComponentBelow<ParticleSystem>(includeInactive: true);
        leaves?.Transform.Position = place.WithZ(0);
        leaves?.Play();
    }
}
