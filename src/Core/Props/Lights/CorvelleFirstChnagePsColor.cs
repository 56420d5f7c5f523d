namespace Framework.Custom;

/// <summary>Gives the sparks of a firework other colours, which are chosen by chance from some sets.</summary>
public class CorvelleFirstChnagePsColor : Behaviour
{
    public ParticleSystem mainPs = null!; // most of the sparks
    public ParticleSystem brightPs = null!; // large, bright sparks in the middle
    public ParticleSystem sparkPs = null!; // small sparks that fly furthest
    public Module[] colorSets = []; // at least one

    public void ChangeAllColors()
    {
        Module set = colorSets[Chance.Range(0, colorSets.Length)];
        ChangeColor(mainPs, set.mainColor1, set.mainColor2);
        ChangeColor(brightPs, set.brightColor1, set.brightColor2);
        ChangeColor(sparkPs, set.sparkColor, default);
    }

    /// <summary>Gives each new particle a colour between these two.</summary>
    /// <param name="second">If it is transparent, all particles get the first colour.</param>
    public void ChangeColor(ParticleSystem system, Color first, Color second) =>
        system.Main.StartColor = new ParticleColor(first, Maths.Approximately(second.A, 0) ? first : second);

    /// <summary>Colours that look good together in one firework.</summary>
    public class Module
    {
        public Color mainColor1;
        public Color mainColor2;
        public Color brightColor1;
        public Color brightColor2;
        public Color sparkColor;
    }
}
