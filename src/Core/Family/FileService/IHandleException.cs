namespace Framework.Core;

/// <summary>
/// Receives the error message if a call to another game's <see cref="FileService"/> fails. Exceptions can't be thrown from one program into
/// another.
/// </summary>
public interface IHandleException
{
    void Exeption(string message);
}
