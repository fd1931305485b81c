@echo off
rem Builds what is missing and opens the game. Options go to the game: play --help
for %%t in (dotnet node) do (
    where /q %%t || (
        echo play: %%t is missing; install the .NET 10 SDK ^(https://dot.net^) and Node.js ^(https://nodejs.org^) >&2
        exit /b 1
    )
)
if not exist "%~dp0artifacts\bin\Desktop\release" echo Building the game for the first time: a minute or so.
dotnet run --project "%~dp0src\Desktop" -c Release -v quiet -- %*
