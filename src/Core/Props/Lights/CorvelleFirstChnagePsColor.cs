namespace Framework.Custom;

/// <summary>Gives the sparks of a firework other colours, which are chosen by chance from some sets.</summary>
/// <remarks>The misspelt name stands for "change the colours of particle systems".</remarks>
public class CorvelleFirstChnagePsColor : Behaviour
{
    public ParticleSystem mainPs = null!; // most of the sparks
    public ParticleSystem brightPs = null!; // large, bright sparks in the middle
    public ParticleSystem sparkPs = null!; // small sparks that fly furthest
    public Module[] colorSets = []; // at least one

    /// <summary>Chooses a set of colours for the sparks that fly from now on.</summary>
    public void ChangeAllColors()
    {
        Module set = colorSets[Chance.Range(0, colorSets.Length)];
        ChangeColor(mainPs, set.mainColor1, set.mainColor2);
        ChangeColor(brightPs, set.brightColor1, set.brightColor2);
        ChangeColor(sparkPs, set.sparkColor, set.sparkColor);
    }

    /// <summary>Gives each new particle a colour between these two.</summary>
    /// <param name="second">A transparent colour stands for the first one.</param>
    public void ChangeColor(ParticleSystem system, Color first, Color second)
    {
        bool hasSecond = !Maths.Approximately(second.A, 0);
        system.Main.StartColor = new ParticleColor(first, hasSecond ? second : first);
    }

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
