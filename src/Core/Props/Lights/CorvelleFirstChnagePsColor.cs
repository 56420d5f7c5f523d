namespace Framework.Custom;

/// <summary>Gives the three particle systems of a firework the colours of one of its sets, chosen by chance.</summary>
public class CorvelleFirstChnagePsColor : Behaviour
{
    public ParticleSystem mainPs = null!;
    public ParticleSystem brightPs = null!;
    public ParticleSystem sparkPs = null!;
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
        public Color mainColor1;
        public Color mainColor2;
        public Color brightColor1;
        public Color brightColor2;
        public Color sparkColor;
    }
}
