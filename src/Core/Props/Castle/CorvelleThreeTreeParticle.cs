namespace Framework.Custom;

/// <summary>A tree that sheds leaves where a finger touches it.</summary>
public class CorvelleThreeTreeParticle : Prop
{
    protected override void Start() => WhenPressed(GetComponent<Clickable>(), ShedLeaves);

    private void ShedLeaves(Vector2 touchedPoint)
    {
        ParticleSystem? leaves = GetComponentBelow<ParticleSystem>(includeInactive: true);
        leaves?.Transform.Position = touchedPoint.WithZ(0);
        leaves?.Play();
    }
}
