/*
 * Declares delegate types for up to four arguments: CallBack returns nothing, CallBackR returns a
 * value.
 */
namespace Game;

public delegate void CallBack();
public delegate void CallBack<in T>(T value);
public delegate void CallBack<in T1, in T2>(T1 first, T2 second);
public delegate void CallBack<in T1, in T2, in T3>(T1 first, T2 second, T3 third);
public delegate void CallBack<in T1, in T2, in T3, in T4>(T1 first, T2 second, T3 third, T4 fourth);

public delegate R CallBackR<out R>();
/// <summary>
/// The result type comes first, unlike in Func: CallBackR&lt;bool, int&gt; takes an int and returns
/// a bool.
/// </summary>
public delegate R CallBackR<out R, in T>(T value);
public delegate R CallBackR<out R, in T1, in T2>(T1 first, T2 second);
public delegate R CallBackR<out R, in T1, in T2, in T3>(T1 first, T2 second, T3 third);
public delegate R CallBackR<out R, in T1, in T2, in T3, in T4>(T1 first, T2 second, T3 third, T4 fourth);
