namespace Framework.Custom;

/// <summary>A tree that sheds leaves where it is tapped.</summary>
public class CorvelleThreeTreeParticle : Prop
{
    protected override void Start() => WhenTapped(GetComponent<Clickable>(), Clickable_onPointerTap);

    private void Clickable_onPointerTap(Vector2 place)
    {
        ParticleSystem? leaves = GetComponentBelow<ParticleSystem>(includeInactive: true);
        leaves?.Transform.Position = place.WithZ(0);
        leaves?.Play();
    }
}
