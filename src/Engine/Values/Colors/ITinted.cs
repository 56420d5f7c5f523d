namespace Engine;

/// <summary>
/// A component whose whole picture is tinted with a colour. Tweens and animations can change the colour; white is no tint.
/// </summary>
public interface ITinted
{
    Color Color { get; set; }
}
