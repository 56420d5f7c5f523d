namespace Framework.Core;

/// <summary>Is told why a call to another app failed, for no exception crosses from one to the other.</summary>
public interface IHandleException
{
    void Exeption(string message);
}
