namespace Framework.Extensions;

/// <summary>A plant, and how far it has grown.</summary>
public class SeedPlant : Behaviour
{
    public bool isGrowing, grown, hasBeenSetup;
}
