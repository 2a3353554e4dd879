namespace Core.Localization;

/// <summary>Shows something that differs from language to language.</summary>
public interface ILocalizable
{
    /// <summary>Shows it again, in the language of the moment.</summary>
    void Localize();
}
