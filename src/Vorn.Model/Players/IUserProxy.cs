namespace Vorn.Model;

/// <summary>How modules, commands and rule trees reach the player's world.</summary>
public interface IUserProxy
{
    ItemManager ItemManager { get; }

    TransactionManager TransactionManager { get; }

    /// <summary>Every change of the world happens between this and <see cref="Unlock"/>.</summary>
    bool Lock();

    bool Unlock();

    void Commit();

    long GetLevel();
}
