namespace Engine;

/// <summary>A component whose picture is multiplied by one colour, which tweens and clips can change.</summary>
public interface ITinted
{
    Color Color { get; set; }
}
