namespace Framework.Custom;

/// <summary>Gives the three particle systems of a firework the colours of one of its sets, chosen by chance.</summary>
public class CorvelleFirstChnagePsColor : Behaviour
{
    public ParticleSystem mainPs = null!, brightPs = null!, sparkPs = null!;
    public Module[] colorSets = []; // at least one

    public void ChangeAllColors()
    {
        Module set = colorSets[Chance.Range(0, colorSets.Length)];
        ChangeColor(mainPs, set.mainColor1, set.mainColor2);
        ChangeColor(brightPs, set.brightColor1, set.brightColor2);
        ChangeColor(sparkPs, set.sparkColor, default);
    }

    /// <param name="second">Transparent: all particles get the first colour.</param>
    public void ChangeColor(ParticleSystem system, Color first, Color second) =>
        system.Main.StartColor = new ParticleColor(first, Maths.Approximately(second.A, 0) ? first : second);

    public class Module
    {
        public Color mainColor1, mainColor2, brightColor1, brightColor2, sparkColor;
    }
}
