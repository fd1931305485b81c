namespace Game;

/// <summary>Asks for a name and a password. What was typed stays here: whoever opens this only hears that both are there.</summary>
public sealed class LoginWindow : UIWindowBase
{
    public InputField InputName = null!, InputPW = null!;

    private Action? callBack;

    public void InitData(Action? callBack) => this.callBack = callBack;

    public override void OnClose() => InputName.Value = InputPW.Value = "";

    public void OnClickLoginBtn()
    {
        if (InputName.Value == "") UIManager.ShowTipsFloat("txt_Login_username_desc");
        else if (InputPW.Value == "") UIManager.ShowTipsFloat("txt_Login_pw_desc");
        else
        {
            OnClickClose();
            callBack?.Invoke();
        }
    }

    public void OnClickRegisterBtn()
    {
        OnClickClose();
        UIManager.OpenUIWindow<RegisterWindow>()?.InitData(callBack);
    }
}
