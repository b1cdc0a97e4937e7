/*
 * Creates a product from none to four arguments. Factory.Signature finds these interfaces by name,
 * and Container reads the last type argument as the product, so T must stay last.
 */
namespace Engine;

public interface IFactory<out T>
{
    T Create();
}

public interface IFactory<in T1, out T>
{
    T Create(T1 first);
}

public interface IFactory<in T1, in T2, out T>
{
    T Create(T1 first, T2 second);
}

public interface IFactory<in T1, in T2, in T3, out T>
{
    T Create(T1 first, T2 second, T3 third);
}

public interface IFactory<in T1, in T2, in T3, in T4, out T>
{
    T Create(T1 first, T2 second, T3 third, T4 fourth);
}
